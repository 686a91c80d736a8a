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
  { width: 180, height: 332 },
  rowPanel({}),
  label('nameLb', { at: [8, 8, 164, 54], look: 'c b middle' }),
  image('iconImg', { at: [50, 58, 80] }),
  label('des1Lb', { at: [8, 136, 164, 76], look: 'c s muted lines', mostLines: 3 }),
  line(
    { left: 4, width: 172, top: 218, height: 28 },
    label('des2Lb', { look: 's' }),
    image({ source: 'v1_img_yuanbao_png', width: 24 }),
  ),
  label('dayLb', { at: [8, 246, 164, 24], look: 'c s muted' }),
  button('getBtn', { at: [14, 272, 152, 50] }),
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
