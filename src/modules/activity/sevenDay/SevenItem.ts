/*
 * Draws one day as a background, a number and a lock, inside one group that takes the taps. `show`
 * sets these parts anew on every call from the day, its state and a count, so one item can be
 * shown again with other values.
 */
import { tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { SevenDayState } from './SevenDayConst.ts';

const SevenItemSkin = skin(
  { width: 56, height: 56 },
  tapGroup(
    'dayGrp',
    { at: [0, 0, 56, 56] },
    image('bgImg', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('dayLb', { at: [0, 0, 56, 52] }),
    image('lockImg', { source: 'icon/lock', at: [30, -8, 30, 30] }),
  ),
);

/** The button of a day. */
export class SevenItem extends withSkin(Component, SevenItemSkin) {
  show(day: number, state: SevenDayState, count: number): void {
    this.make();
    const isChosen = state === SevenDayState.Selected;
    assign(this.dayLb, { text: day, look: isChosen ? 'c h b' : 'c night h b' });
    this.bgImg.source = isChosen ? 'v1_img_jibieliang_png' : 'v1_img_jibiean_png';
    // A state is one value, so a day shown as Selected carries no lock.
    this.lockImg.visible = state === SevenDayState.Lock;
    // The dot tells whether there is something, not how much: 1 and 3 look the same.
    this.dayGrp.dot = count > 0;
  }
}
