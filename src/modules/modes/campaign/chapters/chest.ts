import type { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { ChapterBoxState } from '../BattleConst.ts';

const glow = 'plix_bxtx_7rfh_001';

/** Pictures of a chapter's chests. The chests of the daily quests look the same. */
const pictures: Readonly<Record<ChapterBoxState, string>> = {
  [ChapterBoxState.CANGET]: 'v1_fuliczjj_box2_png',
  [ChapterBoxState.NOTREACH]: 'v1_img_baoxiangbi_png',
  [ChapterBoxState.GOTTEN]: 'v1_img_baoxiangkai_png',
};

/** A star box: shut, full and shaking before a light while it can be claimed, or empty. `behind` lies at its middle. */
export function showChest(chest: Image, behind: Group, state: ChapterBoxState): void {
  Tween.remove(chest);
  chest.rotation = 0;
  chest.source = pictures[state];
  if (state !== ChapterBoxState.CANGET) {
    App.SkeletonUtils?.removeEffect(behind, glow);
    return;
  }
  App.SkeletonUtils?.addUIEffect(behind, glow, 0, 0, 0, { scaleX: 0.7, scaleY: 0.7 });
  tweenOf(chest, { loop: true }).to({ rotation: -8 }, 80).to({ rotation: 8 }, 140).to({ rotation: 0 }, 80).wait(1200);
}
