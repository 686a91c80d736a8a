import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { formatRuns } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { SlotPrize } from '../slots/messages.ts';
import { SlotResultView } from '../slots/SlotResultView.ts';
import { openCost } from './openCost.ts';

const record = () => modelOf(ControllerConst.SuperSlot)?.actData;

export class SuperSlotGetItemView extends SlotResultView {
  protected readonly page = ViewConst.SuperSlotView;

  /** `drop`: what the play has brought besides. */
  override open(times: number, rewards?: readonly SlotPrize[], drop: readonly Reward[] = []): void {
    super.open(times, rewards);
    ItemUtils.showItems(drop);
  }

  protected showTurnTableCost(): void {
    const event = record();
    const bonus = event?.bonus;
    this.showNext({ label: App.tr(1436, formatRuns(this.times)), price: event?.priceOf(this.times) });
    const text = bonus ? App.tr(1437, ItemConfig.getItemName(bonus.id), bonus.c) : '';
    assign(this.buyTipLb, { text, visible: !!bonus });
  }

  override onClickBtn(): void {
    this.closeSelf();
    const event = record();
    if (event) openCost(event, this.times);
  }
}
