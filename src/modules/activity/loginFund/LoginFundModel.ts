import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { LoginFundVo } from './LoginFundVo.ts';

export class LoginFundModel extends ActivityBaseModel<LoginFundVo> {
  constructor() {
    super(ActivityIds.LOGIN_FUND, LoginFundVo, ViewConst.LoginFund);
  }

  /** A day waits for him. It counts before he has bought the fund, too: that is what the dot is for. */
  isCanGetAwards(): boolean {
    const { takeAll, confs = [] } = this.actData ?? {};
    return this.openState && takeAll !== 1 && confs.some(({ awdState }) => awdState === AwardState.CAN_GET);
  }

  protected override getTodo(): number {
    return Number(this.isCanGetAwards());
  }
}
