import { str2kv1 } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { DailyClockItemSkin } from './DailyClockItemSkin.ts';
import type { CalendarDay } from './DailyClockModel.ts';

export class DailyClockItem extends rowOf(DailyClockItemSkin)<CalendarDay> {
  protected override dataChanged(): void {
    const { conf, signed, day: today } = this.data;
    const { day, vip, reward, supplement } = conf;
    const { k: item, v: count } = str2kv1(reward);
    this.iconView.update(item, count);
    this.dayLb.text = App.tr(11022, day);
    this.dayLb.look = `c b${vip > 0 ? ' s' : ''}${day === today ? '' : ' muted'}`;
    this.saleGrp.visible = vip > 0;
    // Both stand in one line.
    this.dayLb.width = vip > 0 ? 62 : 120;
    this.saleGrp.alpha = day < today ? 0.5 : 1;
    this.saleLb.text = App.tr(11020, vip);
    this.selectImg.visible = this.claimLb.visible = day === today && !signed;
    this.signImg.visible = signed;
    this.maskImg.visible = day < today || signed;
    const isMissed = !signed && day < today;
    this.suppleGrp.visible = isMissed;
    // Less pale than what was claimed: it can still be had.
    this.maskImg.alpha = isMissed ? 0.4 : 1;
    this.suppleLb.text = App.tr(11021);
    const price = str2kv1(supplement);
    this.costImg.source = ItemConfig.getItemIcon(price.k) ?? '';
    this.costLb.text = App.tr(11024, formatCount(price.v));
  }
}
