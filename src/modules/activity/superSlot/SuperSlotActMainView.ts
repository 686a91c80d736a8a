import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatRuns } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DrawType, SlotKind } from '../slots/SlotConst.ts';
import { SlotView } from '../slots/SlotView.ts';
import { openCost } from './openCost.ts';
import type { SuperSlotGetItemView } from './SuperSlotGetItemView.ts';
import type { SuperSlotVo } from './SuperSlotVo.ts';

/** The page of the reels that are paid for. */
export class SuperSlotActMainView extends SlotView<SuperSlotVo> {
  protected override _resGroup = 'release_10042';
  protected readonly kind = SlotKind.paid;
  protected readonly showWon = (...won: Parameters<SuperSlotGetItemView['open']>) =>
    App.ViewManager.open(ViewConst.SuperSlotGetItemView, ...won);

  protected get model() {
    return modelOf(ControllerConst.SuperSlot);
  }

  protected updateButtonLayer(record: SuperSlotVo): void {
    const { bonus, free, tenCost } = record;
    this.contGrp.tipLabel.text = bonus ? App.tr(1437, ItemConfig.getItemName(bonus.id), bonus.c) : '';
    this.oneBtn.show({
      label: App.tr(1436, formatRuns(1)),
      price: record.priceOf(DrawType.one),
      free: free > 0 ? App.tr(1438, App.tr(12139)) : undefined,
    });
    const discount = 100 - 10 * tenCost * 10;
    this.tenBtn.show({
      label: App.tr(1436, formatRuns(10)),
      price: record.priceOf(DrawType.ten),
      note: App.tr(1327, App.tr(7744, discount)),
      isMarked: true,
    });
  }

  protected palyDraw(type: DrawType): void {
    const record = this.model?.actData;
    if (record) openCost(record, type);
  }
}
