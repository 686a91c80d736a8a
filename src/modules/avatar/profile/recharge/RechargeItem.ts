import { formatCount } from '#common/text/numbers.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { RechargeRow } from '../config/rows.ts';
import { priceText } from './priceText.ts';
import { RechargeItemSkin } from './RechargeItemSkin.ts';

/** Gold for money, with the bonus that the first purchases bring. */
export class RechargeItem extends rowOf(RechargeItemSkin)<RechargeRow> {
  protected override dataChanged(): void {
    const { gold, icon, doublerebate, doublerebatecount, hasRebateNum = 0 } = this.data;
    this.goldLb.text = App.tr(5076, formatCount(gold));
    this.slot.icon = icon;
    this.bonusLb.text = App.tr(5077, formatCount(doublerebate));
    for (const part of [this.bonusImg, this.bonusLb]) part.visible = hasRebateNum < doublerebatecount;
    this.priceBtn.label = priceText(this.data);
  }
}
