/*
 * Draws the reward for one day and claims it. The state of the day comes from its record, while
 * the days reached and the sum paid today come from the event as a whole.
 */
import { channelFeatures } from '#common/game/channelFeatures.ts';
import { TopUpRow } from '#common/rewards/rows/TopUpRow.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { RechargeSignConst } from './RechargeSignConst.ts';
import type { RechargeSighConfVo } from './RechargeSignVo.ts';

/** The reward for a day. Only the next one leads to where gold is sold, while the event runs. */
export class RechargeSignItem extends TopUpRow<RechargeSighConfVo> {
  protected override dataChanged(): void {
    const { day, money, reward: award, awdState } = this.data;
    const { day: signed = 0, c: paid = 0, nextDay, isOver } = modelOf(ControllerConst.RechargeSign)?.actData ?? {};
    const isOpen = awdState === AwardState.CANNOT_GET;
    // With 2 days reached and today not yet signed, `nextDay` is 3 and only row 3 passes. Once
    // today is signed `nextDay` is undefined and no row does.
    const isNext = isOpen && !isOver && day === nextDay;
    // The title names what is still missing: with 600 asked and 100 paid it is 500. The lower
    // bound of 0 keeps a higher payment from giving a negative price.
    const titleLb = isNext ? App.tr(1424, day, channelFeatures.getPrice(Math.max(0, money - paid))) : App.tr(1423, day);
    const awardState = isOpen && !isNext ? AwardState.NO_SHOW : awdState;
    this.showGoal({ titleLb, way: { reached: signed, goal: day }, award, awardState });
  }

  protected claim(): void {
    const { day } = this.data;
    App.ControllerManager.applyFunc(ControllerConst.RechargeSign, RechargeSignConst.RECHARGESIGN_REWARD_REQ, day);
  }
}
