import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { LoginActConst } from './LoginActConst.ts';
import type { LoginDay } from './LoginActVo.ts';

/** The gift of one day. */
export class LoginActItem extends AwardRow<LoginDay> {
  protected override dataChanged(): void {
    const { logDay, awards, awdState } = this.data;
    const { logDay: days = 0 } = modelOf(ControllerConst.LoginAct)?.actData ?? {};
    const way = { reached: days, goal: logDay };
    this.showAward({ titleLb: App.tr(1900, logDay), way, award: awards, awardState: awdState });
  }

  protected act(): void {
    const { logDay, awdState } = this.data;
    if (awdState === AwardState.CAN_GET)
      App.ControllerManager.applyFunc(ControllerConst.LoginAct, LoginActConst.LOGIN_ACT_TAKE_REQ, logDay);
  }
}
