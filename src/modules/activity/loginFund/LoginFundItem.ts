import { FundRow } from '#common/rewards/rows/FundRow.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { LoginFundConst } from './LoginFundConst.ts';
import type { FundDay } from './LoginFundVo.ts';

/** What a day pays. */
export class LoginFundItem extends FundRow<FundDay> {
  protected override dataChanged(): void {
    const { logDay, awards: award, awdState: awardState } = this.data;
    const { hasBuy = false, logDay: days = 0 } = modelOf(ControllerConst.LoginFund)?.actData ?? {};
    const way = { reached: days, goal: logDay };
    this.showShare({ titleLb: App.tr(1900, logDay), way, award, awardState }, hasBuy);
  }

  protected act(): void {
    const { logDay } = this.data;
    App.ControllerManager.applyFunc(ControllerConst.LoginFund, LoginFundConst.REGISTER_RECEIVE_AWARD_REQ, logDay);
  }
}
