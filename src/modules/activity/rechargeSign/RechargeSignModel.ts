/*
 * Holds the state of the daily top-up rewards and decides from it whether there is something to
 * claim and whether the sign is hidden.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, claimedGains } from '../activity/ActivityBaseModel.ts';
import { RechargeSignVo } from './RechargeSignVo.ts';

export class RechargeSignModel extends ActivityBaseModel<RechargeSignVo> {
  constructor() {
    super(ActivityIds.RECHARGESIGN_ACT, RechargeSignVo, ViewConst.RechargeSign);
  }

  protected override gainsOf = claimedGains;

  override hidesSign(): boolean {
    // `takeAll` stays 0 until a first day is reached, so having nothing to claim yet does not hide
    // the sign.
    return this.actData?.takeAll === 1;
  }

  protected override getTodo(): number {
    // Counts 1 however many days can be claimed.
    return Number(!!this.actData?.confs.some(({ awdState }) => awdState === AwardState.CAN_GET));
  }
}
