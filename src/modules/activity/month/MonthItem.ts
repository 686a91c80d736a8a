import { button } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { showCardButton, useCard } from './card.ts';
import type { MonthConfVo } from './MonthVo.ts';

const MonthItemSkin = skin(
  { width: 276, height: 280 },
  rowPanel({}),
  label('nameLb', { at: [12, 10, 252, 30], look: 'c b' }),
  image('iconImg', { at: [98, 40, 80] }),
  label('des1Lb', { at: [8, 120, 260, 44], look: 'c s muted middle' }),
  line(
    { left: 12, width: 252, top: 162, height: 28 },
    label('des2Lb', { look: 's' }),
    image({ source: 'v1_img_yuanbao_png', width: 24 }),
  ),
  label('dayLb', { at: [12, 190, 252, 24], look: 'c s muted' }),
  button('getBtn', { at: [54, 218, 168, 50] }),
);

/** A card that lasts some days. */
export class MonthItem extends rowOf(MonthItemSkin)<MonthConfVo> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => useCard(this.data));
  }

  protected override dataChanged(): void {
    const { awdState, name, icon, des1, des2, leftTime, cycle } = this.data;
    this.nameLb.text = name;
    this.iconImg.source = icon;
    this.des1Lb.markup = des1;
    this.des2Lb.text = des2;
    const left = awdState === AwardState.CAN_GET ? leftTime + 1 : leftTime;
    this.dayLb.text = awdState === AwardState.CANNOT_GET ? App.tr(7703, cycle) : App.tr(7702, left);
    showCardButton(this.getBtn, this.data);
  }
}
