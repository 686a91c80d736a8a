import { formatLevel, formatStock } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { PirateVo } from './PirateVo.ts';

/** Where each of the five ships begins on the waves, and the heights to which it goes, with the milliseconds that takes. */
const waves = [
  [-5, [0, 810], [-6, 1000], [-5, 190]],
  [-3, [-6, 620], [0, 1000], [-3, 380]],
  [-5, [-6, 190], [0, 1000], [-5, 810]],
  [-2, [0, 380], [-6, 1000], [-2, 620]],
  [0, [-8, 1000], [0, 1000]],
] as const;

/** The light round a stronger crew; the berths are numbered the other way round there. */
const markOf = (berth: number, rank: number): string =>
  rank < 2 ? '' : `v1_img_xuanzhon${6 - berth}_001${rank === 3 ? '_01' : ''}_png`;

const size = { width: 230, height: 214 } as const;

const PirateBerthSkin = skin(
  size,
  group(
    'shipGp',
    { x: 0, y: 0, ...size, inLayout: false },
    image('stillImg', { at: [5, 90, 220, 130], alpha: 0.25 }),
    image('pulseImg', { at: [5, 90, 220, 130], alpha: 0.1, glowing: true }),
    image('shipImg', { at: [0, 0, 230] }),
  ),
  group(
    'crewGp',
    { at: [25, 180, 180, 38] },
    frame('ui/plate'),
    line(
      { ...whole, height: 36, gap: 12 },
      label('levelLb', { look: 'night s b' }),
      iconLabel('powerLb', { icon: 'icon/attack', iconSize: 26, gap: 4, look: 'night s b' }),
    ),
  ),
  group(
    'beatenGp',
    { at: [55, 84, 120, 44] },
    frame('ui/plate'),
    label({ left: 0, right: 0, top: 0, bottom: 2, look: 'lit b c', text: tr(7317) }),
  ),
);

/** A pirate ship on the waves, with the level and the power of its crew. */
class PirateBerth extends withSkin(Component, PirateBerthSkin) {
  override touchEnabled = true;

  /** With its number from 1 on. It begins to bob anew, from its own place. */
  show(berth: number, pirates: PirateVo | undefined): void {
    this.make();
    this.still();
    this.visible = pirates !== undefined;
    if (!pirates) return;
    const isBeaten = pirates.bt !== 0;
    this.shipImg.source = `pirates/${berth}`;
    this.shipImg.grey = isBeaten;
    this.beatenGp.visible = isBeaten;
    this.crewGp.visible = !isBeaten;
    this.levelLb.text = formatLevel(NpcConfig.getGroup(pirates.mod)?.level ?? 0);
    this.powerLb.text = formatStock(NpcConfig.getGroupScore(pirates.mod, pirates.mstID));
    this.touchEnabled = !isBeaten;
    const mark = isBeaten ? '' : markOf(berth, pirates.rk);
    for (const part of [this.stillImg, this.pulseImg]) part.source = mark;
    if (!isBeaten) this.bob(berth, mark !== '');
  }

  private bob(berth: number, isMarked: boolean): void {
    const [start, ...steps] = waves[berth - 1] ?? waves[0];
    this.shipGp.y = start;
    const tween = Tween.get(this.shipGp, { loop: true });
    for (const [y, time] of steps) tween.to({ y }, time);
    if (isMarked) Tween.get(this.pulseImg, { loop: true }).to({ alpha: 0.4 }, 1400).to({ alpha: 0.1 }, 1400);
  }

  still(): void {
    Tween.remove(this.shipGp);
    Tween.remove(this.pulseImg);
    this.shipGp.y = 0;
    this.pulseImg.alpha = 0.1;
  }
}

export const pirateBerth = leaf(PirateBerth);
