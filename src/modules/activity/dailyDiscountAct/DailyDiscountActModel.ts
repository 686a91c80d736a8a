import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { DailyDiscountActVo } from './DailyDiscountActVo.ts';

export class DailyDiscountActModel extends ActivityBaseModel<DailyDiscountActVo> {
  constructor() {
    super(ActivityIds.DAILY_GIFT, DailyDiscountActVo, ViewConst.DailyDiscount);
  }

  /** Without the daily dot: the chest has one. */
  override getRedNum(): number {
    return this.firstLoginRedNum + Number(this.openState && this.actData?.free === 0);
  }
}
