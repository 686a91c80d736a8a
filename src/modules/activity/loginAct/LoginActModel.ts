import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { LoginActVo } from './LoginActVo.ts';
import type { LoginActBody } from './messages.ts';

/** The days whose gift is a hero. */
const heroDays = [2, 7];

export class LoginActModel extends ActivityBaseModel<LoginActVo> {
  constructor() {
    super(ActivityIds.LOGIN_ACT, LoginActVo, ViewConst.LoginAct);
  }

  override updateActivityByServer(body: LoginActBody | undefined): void {
    super.updateActivityByServer(body);
    if (!body?.all) return;
    // With the last gift the event goes from the hub and from the home screen.
    const events = modelOf(ControllerConst.Activity);
    events?.removeAct(this.actData?.id);
    events?.notify(ProtoType.ACTIVITY_REMOVE_PUSH);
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
