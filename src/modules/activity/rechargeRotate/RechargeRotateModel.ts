import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { RechargeRotateVo } from './RechargeRotateVo.ts';

export class RechargeRotateModel extends ActivityBaseModel<RechargeRotateVo> {
  constructor() {
    super(ActivityIds.RECHARGE_ROTATE, RechargeRotateVo, ViewConst.RechargeRotate);
  }

  /** Place of a prize on the wheel. The same thing may lie on it in several amounts. */
  getRewardIdx({ k, v }: Reward): number {
    const slots = this.actData?.show ?? [];
    return Math.max(
      0,
      slots.findIndex((item) => item.k === k && item.v === v),
    );
  }

  protected override getTodo(): number {
    return Number((this.actData?.c ?? 0) > 0);
  }
}
