import { nameInText } from '#common/items/nameInText.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ConsumeRebateConst } from './ConsumeRebateConst.ts';
import type { SpendingGoal } from './ConsumeRebateModel.ts';

/** The reward for an amount. */
export class ConsumeRebateItem extends AwardRow<SpendingGoal> {
  protected override dataChanged(): void {
    const { consume, consumeId, c: spent, state: awardState, items: award } = this.data;
    this.showAward({
      titleLb: App.tr(11000, formatCount(consume), nameInText(consumeId)),
      way: { reached: spent, goal: consume },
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
