import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, claimedGains } from '../activity/ActivityBaseModel.ts';
import { DayPayVo } from './DayPayVo.ts';

export class DayPayModel extends ActivityBaseModel<DayPayVo> {
  constructor() {
    super(ActivityIds.DAYPAY_ACT, DayPayVo, ViewConst.DayPay);
  }

  protected override gainsOf = claimedGains;

  override hidesSign(): boolean {
    return this.actData?.takeAll === 1;
  }

  protected override getTodo(): number {
    return Number(!!this.actData?.targetReward.some(({ awdState }) => awdState === AwardState.CAN_GET));
  }
}
