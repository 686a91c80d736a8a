import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { LoginActVo } from './LoginActVo.ts';

/** The days whose gift is a hero. */
const heroDays = [2, 7];

export class LoginActModel extends ActivityBaseModel<LoginActVo> {
  constructor() {
    super(ActivityIds.LOGIN_ACT, LoginActVo, ViewConst.LoginAct);
  }

  isCanGetAwards(): boolean {
    const { takeAll, confs = [] } = this.actData ?? {};
    return this.openState && takeAll !== 1 && confs.some(({ awdState }) => awdState === AwardState.CAN_GET);
  }

  getAwardStateByDay(day: number): AwardState | undefined {
    return this.actData?.confs.find(({ logDay }) => logDay === day)?.awdState;
  }

  /** The next day on which a hero can be had. */
  getCanGetHeroDay(): number | undefined {
    if (!this.openState) return undefined;
    return heroDays.find((day) => this.getAwardStateByDay(day) !== AwardState.HAVE_GOT);
  }

  protected override getTodo(): number {
    return Number(this.isCanGetAwards());
  }
}
