import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Label } from '#engine/display/Label.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { KingBattleConfig } from '../KingBattleConfig.ts';

/** What moves when the player reaches another segment. */
interface RiseParts {
  readonly contGrp: Group;
  readonly rankBfGp: Group;
  readonly rankImg: Image;
  readonly rankImgPrev: Image;
  readonly rankImgLight1: Image;
  readonly rankImgLight2: Image;
  readonly rankImgLight3: Image;
  readonly rankFntImg: Label;
  readonly rankFntImgLight: Label;
}

const light = 'plix_wanzdjue_sj_001';
const atRest = { scale: 1, alpha: 1 };

/** Shows the badge and the name of the segment, and ends a rise that was on its way. */
export function showSegment(parts: RiseParts, segment: number): void {
  const { contGrp, rankImg, rankFntImg, rankFntImgLight, rankImgPrev } = parts;
  const copies = [rankImgPrev, parts.rankImgLight1, parts.rankImgLight2, parts.rankImgLight3, rankFntImgLight];
  for (const part of [...copies, rankImg, rankFntImg, contGrp]) Tween.remove(part);
  for (const copy of copies) assign(copy, atRest, { visible: false });
  assign(rankImg, atRest, { visible: true, source: KingBattleConfig.getSegmentIcon(segment) });
  assign(rankFntImg, atRest, { text: KingBattleConfig.getSegmentNameById(segment) });
  assign(contGrp, { top: 0, bottom: 0 });
}

function play({ rankBfGp }: RiseParts, animation: string): void {
  App.SkeletonUtils?.removeEffect(rankBfGp, light);
  App.SkeletonUtils?.addUIEffect(rankBfGp, light, 0, 0, 1, { animation, fromMiddle: true });
}

const shake = ({ contGrp }: RiseParts): unknown =>
  tweenOf(contGrp).to({ top: -2, bottom: 2 }, 80).to({ top: 1, bottom: -1 }, 80).to({ top: 0, bottom: 0 }, 80);

/** The old badge gathers light and gives way to the new one. `arrived` is called as that appears. */
export function playRise(parts: RiseParts, from: number, to: number, arrived: () => void): void {
  showSegment(parts, from);
  const { rankImg, rankImgPrev, rankImgLight1: glow } = parts;
  const source = KingBattleConfig.getSegmentIcon(from);
  // Unseen, so that its picture is there in time.
  assign(rankImg, { alpha: 0, source: KingBattleConfig.getSegmentIcon(to) });
  assign(rankImgPrev, { source, visible: true });
  tweenOf(rankImgPrev)
    .to({ scale: 0.95 }, 950)
    .to({ scale: 1 }, 50)
    .call(() => {
      showSegment(parts, to);
      burst(parts, to);
      arrived();
    });
  assign(glow, { source, visible: true, alpha: 0 });
  tweenOf(glow).to({ scale: 0.95, alpha: 0.5 }, 950).to({ scale: 1, alpha: 1 }, 50).to({ alpha: 0 }, 100);
  play(parts, 'bf_1');
}

function burst(parts: RiseParts, segment: number): void {
  const { rankImg, rankImgLight2: near, rankImgLight3: far, rankFntImg: name, rankFntImgLight: shine } = parts;
  const source = KingBattleConfig.getSegmentIcon(segment);
  const text = KingBattleConfig.getSegmentNameById(segment);
  tweenOf(assign(rankImg, { scale: 0.9 }))
    .to({ scale: 1.05 }, 80)
    .to({ scale: 0.99 }, 170)
    .to({ scale: 1 }, 160);
  tweenOf(assign(near, { source, visible: true, scale: 0.9 }))
    .to({ scale: 1.05, alpha: 0.75 }, 80)
    .to({ scale: 0.99, alpha: 0.4 }, 170)
    .to({ scale: 1, alpha: 0.33 }, 160)
    .to({ alpha: 0 }, 490);
  tweenOf(assign(far, { source, visible: true, alpha: 0.25 })).to({ scale: 1.17, alpha: 0 }, 400);
  tweenOf(assign(name, { scale: 1.05 }))
    .to({ scale: 0.98 }, 120)
    .to({ scale: 1.01 }, 130)
    .to({ scale: 1 }, 160);
  tweenOf(assign(shine, { text, visible: true, scale: 1.05 }))
    .to({ scale: 0.98, alpha: 0.25 }, 120)
    .to({ scale: 1.01, alpha: 0.19 }, 130)
    .to({ scale: 1, alpha: 0.1 }, 160)
    .to({ alpha: 0 }, 290);
  play(parts, 'bf_2');
  shake(parts);
}
