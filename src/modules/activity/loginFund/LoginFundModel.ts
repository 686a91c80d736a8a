import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { LoginFundVo } from './LoginFundVo.ts';
import type { LoginFundBody } from './messages.ts';

export class LoginFundModel extends ActivityBaseModel<LoginFundVo> {
  constructor() {
    super(ActivityIds.LOGIN_FUND, LoginFundVo, ViewConst.LoginFund);
  }

  override updateActivityByServer(body: LoginFundBody | undefined): void {
    super.updateActivityByServer(body);
    // Not what the record holds: the event is updated again while it leaves.
    if (body?.all) modelOf(ControllerConst.Activity)?.removeAct(this.actData?.id);
  }

  /** A day waits for him, if he has bought the fund. */
  isCanGetAwards(): boolean {
    const { hasBuy, takeAll, confs = [] } = this.actData ?? {};
    return this.openState && !!hasBuy && takeAll !== 1 && confs.some(({ awdState }) => awdState === AwardState.CAN_GET);
  }

  override isFinished(): boolean {
    return this.actData?.takeAll === 1;
  }

  override hidesSign(): boolean {
    return this.actData?.takeAll === 1;
  }

  protected override getTodo(): number {
    return Number(this.isCanGetAwards());
  }
}
