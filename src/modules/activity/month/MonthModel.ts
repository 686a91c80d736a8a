import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { MonthVo } from './MonthVo.ts';

const isReady = (card: { readonly awdState: AwardState } | undefined) => card?.awdState === AwardState.CAN_GET;

export class MonthModel extends ActivityBaseModel<MonthVo> {
  constructor() {
    super(ActivityIds.MONTHLY_CARD, MonthVo, ViewConst.MonthView);
  }

  /** One dot for everything. The card without an end pays also while the event does not run. */
  override getRedNum(): number {
    const { zzCard, confs = [] } = this.actData ?? {};
    const waits = isReady(zzCard) || (this.openState && confs.some(isReady));
    return Number(this.firstLoginRedNum + this.getDayLoginRed() > 0 || waits);
  }
}
