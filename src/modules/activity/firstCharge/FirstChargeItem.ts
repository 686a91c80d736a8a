import { assign } from '#engine/assign.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group } from '#engine/layout/nodes.ts';

const FirstChargeItemSkin = skin(
  {},
  group({ ...whole, clip: true, clipCorner: 8 }, backdrop('bannerImg', { ...whole })),
  fill('maskImg', { colour: '#0f1c24', alpha: 0.5, ...whole }),
);

/** The picture of a chapter. Those beside the current one are darker. */
export class FirstChargeItem extends withSkin(Component, FirstChargeItemSkin) {
  private place = 0;

  /** `current` tells which chapter stands in front. */
  constructor(private readonly current: () => number) {
    super();
    assign<FirstChargeItem>(this, whole);
  }

  show(place: number, banner: string): void {
    this.make();
    this.place = place;
    this.bannerImg.source = banner;
    this.onSelect();
  }

  onSelect(): void {
    this.maskImg.visible = this.place !== this.getCurIndex();
  }

  getCurIndex(): number {
    return this.current();
  }
}
