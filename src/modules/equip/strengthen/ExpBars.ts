import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { setPulsing } from './setPulsing.ts';

type Fill = readonly [value: number, maximum: number];

const light = { source: 'v1_img_jdt_jingyan03_1_png', ...whole, visible: false } as const;

const ExpBarsSkin = skin(
  { height: 30 },
  progressBar('prevBar', { ...whole, colour: 'gold', slideDuration: 0 }),
  progressBar('curBar', { ...whole, colour: 'lake', track: '', slideDuration: 0 }),
  group(
    'proEffGrp',
    { left: 6, top: 5, bottom: 5, width: 0, alpha: 0.6 },
    image('glow1', light),
    image('glow2', light),
  ),
  // Light letters can't be read where the bar is gold.
  group(
    { left: 8, right: 8, top: 5, bottom: 5, flow: 'row', align: 'center' },
    group(
      { height: 20 },
      frame('ui/bar-words'),
      group({ flow: 'row', padding: [0, 10, 0, 10] }, label('expLb', { look: 'night b x', height: 20 })),
    ),
  ),
);

const shareOf = ([value, maximum]: Fill): number => (maximum > 0 ? Math.min(1, value / maximum) : 1);

/** The experience of a piece, and behind it what the chosen materials would make of it. */
export class ExpBars extends withSkin(Component, ExpBarsSkin) {
  protected override childrenCreated(): void {
    this.glow2.glowing = true;
    this.on('removed', () => this.glow(false));
  }

  /** `mayGlow`: the player has just changed his choice. */
  show(now: Fill, preview: Fill, gainsLevel: boolean, words: string, mayGlow: boolean): void {
    assign(this.curBar, { maximum: now[1], value: now[0], visible: !gainsLevel });
    assign(this.prevBar, { maximum: preview[1], value: preview[0] });
    this.expLb.text = words;
    this.proEffGrp.width = shareOf(preview) * (this.width - 12);
    this.glow(mayGlow && (gainsLevel || shareOf(preview) > shareOf(now)));
  }

  private glow(isOn: boolean): void {
    for (const picture of [this.glow1, this.glow2]) setPulsing(picture, isOn);
  }
}
