import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { TotalRechargeVo } from './TotalRechargeVo.ts';

export class TotalRechargeModel extends ActivityBaseModel<TotalRechargeVo> {
  constructor() {
    super(ActivityIds.TOTAL_RECHARGE, TotalRechargeVo, ViewConst.TotalRecharge);
  }

  protected override getTodo(): number {
    return Number(!!this.actData?.confs.some(({ awdState }) => awdState === AwardState.CAN_GET));
  }
}
