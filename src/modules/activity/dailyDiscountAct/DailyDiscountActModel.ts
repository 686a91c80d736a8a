import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, type Gains } from '../activity/ActivityBaseModel.ts';
import { DailyDiscountActVo } from './DailyDiscountActVo.ts';
import type { DailyDiscountBody } from './messages.ts';

export class DailyDiscountActModel extends ActivityBaseModel<DailyDiscountActVo> {
  constructor() {
    super(ActivityIds.DAILY_GIFT, DailyDiscountActVo, ViewConst.DailyDiscount);
  }

  protected override gainsOf({ packname, ob }: DailyDiscountBody): Gains {
    return { toast: !!packname && [12008, packname], things: ob };
  }

  /** Without the daily dot: the chest has one. */
  override getRedNum(): number {
    return this.firstLoginRedNum + Number(this.openState && this.actData?.free === 0);
  }
}
