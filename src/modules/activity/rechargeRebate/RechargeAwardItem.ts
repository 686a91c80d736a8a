/*
 * Draws one row of the top-up gifts and claims its gift. The model has already worked out the
 * count and the state, so the row only turns them into a title, a progress and a button state.
 */
import { channelFeatures } from '#common/game/channelFeatures.ts';
import { TopUpRow } from '#common/rewards/rows/TopUpRow.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { RechargeRebateConst } from './RechargeRebateConst.ts';
import type { RebateGoal } from './RechargeRebateModel.ts';

/** The gift for one top-up of an amount. */
export class RechargeAwardItem extends TopUpRow<RebateGoal> {
  protected override dataChanged(): void {
    const { sum, items: award, c, state: awardState } = this.data;
    const titleLb = App.tr(11010, channelFeatures.getPrice(sum));
    const isOver = modelOf(ControllerConst.RechargeRebate)?.actData?.isOver;
    // One top-up of the amount is enough, so the goal is 1 even when `c` is higher.
    this.showGoal({ titleLb, award, way: { reached: c, goal: 1 }, awardState }, isOver);
  }

  /**
   * Sends the gift's number `targe`, not its amount `sum`.
   */
  protected claim(): void {
    App.ControllerManager.applyFunc(
      ControllerConst.RechargeRebate,
      RechargeRebateConst.RECHARGERETURNACT_GETAWARD_REQ,
      this.data.targe,
    );
  }
}
