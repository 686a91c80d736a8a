import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { SevenDayState } from './SevenDayConst.ts';

const SevenItemSkin = skin(
  { width: 56, height: 56 },
  tapGroup(
    'dayGrp',
    { at: [0, 0, 56, 56] },
    image('bgImg', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('dayImg', { at: [8, 8, 40, 40] }),
    image('lockImg', { source: 'icon/lock', at: [32, 30, 24, 24] }),
  ),
);

/** The button of a day. */
export class SevenItem extends withSkin(Component, SevenItemSkin) {
  show(day: number, state: SevenDayState, count: number): void {
    this.make();
    this.dayImg.source = `v1_fonts_${day}_qrww_png`;
    this.bgImg.source = state === SevenDayState.Selected ? 'v1_img_jibieliang_png' : 'v1_img_jibiean_png';
    this.lockImg.visible = state === SevenDayState.Lock;
    this.dayGrp.dot = count > 0;
  }
}
