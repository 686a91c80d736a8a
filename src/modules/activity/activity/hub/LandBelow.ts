import type { CommonListBase } from '#common/lists/CommonListBase.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { field } from '#engine/layout/furniture/blocks.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';

const LandBelowSkin = skin({ width: 564, height: 200 }, field({ left: 0, top: 0, bottom: 0 }));

const gap = 12;
/** In less height the land would be a mere stripe. */
const leastHeight = 130;

/**
 * A picture of the land from the last row of a short list to the foot of the page, which would be bare there on a tall phone.
 * `landBelow('land', {})` in the layout, `this.land.follow(this.listGrp)` when the page opens, and `this.land.fit()` after
 * other entries came into a list that was shown before.
 */
class LandBelow extends withSkin(Component, LandBelowSkin) {
  private list: Scroller | undefined;

  follow<Entry>({ scContent }: CommonListBase<Entry>): void {
    this.list = scContent;
    for (const part of [scContent, scContent.contents]) part.on('resize', this.fit, this);
  }

  fit(): void {
    if (!this.list) return;
    const { height, contentHeight } = this.list;
    const room = height - contentHeight - gap;
    // An empty list has a note of its own.
    this.visible = room >= leastHeight && contentHeight > 0;
    if (this.visible) this.height = room;
  }
}

export const landBelow = preset(leaf<LandBelow, { visible?: boolean }>(LandBelow), {
  left: 38,
  bottom: 62,
  visible: false,
});
