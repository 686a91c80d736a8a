import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { getCountSplitStr } from '#common/text/amounts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ConsumeRebateConst } from './ConsumeRebateConst.ts';
import type { SpendingGoal } from './ConsumeRebateModel.ts';

const { green, red } = ColorUtils._ccStr;

/** The reward for an amount. */
export class ConsumeRebateItem extends AwardRow<SpendingGoal> {
  protected override readonly keepsButton = true;

  protected override dataChanged(): void {
    const { consume, consumeId, c: spent, state: awardState, items: award } = this.data;
    const goal = getCountSplitStr(consume);
    this.showAward({
      titleLb: App.tr(11000, goal, ItemConfig.getItemName(consumeId)),
      tipLb: App.tr(11001, spent >= consume ? green : red, getCountSplitStr(Math.min(spent, consume)), goal),
      award,
      awardState,
    });
  }

  protected act(): void {
    const { consume, state } = this.data;
    if (state !== AwardState.CAN_GET) return;
    const { CONSUMERETURNACT_GETAWARD_REQ } = ConsumeRebateConst;
    App.ControllerManager.applyFunc(ControllerConst.ConsumeRebate, CONSUMERETURNACT_GETAWARD_REQ, consume);
  }
}
