import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { DailyClockVo } from './DailyClockVo.ts';

/** A day of a cycle, a row of `activity_clock`. */
interface SignInRow {
  readonly ver: number;
  readonly cycle: number;
  readonly day: number;
  /** Lords of this VIP level get the reward twice; 0: nobody does. */
  readonly vip: number;
  /** An item and an amount: the reward, and the price of making up for the day. */
  readonly reward: string;
  readonly supplement: string;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.DAILY_CLOCK]: SignInRow;
  }
}

/** A day as the calendar shows it. */
export interface CalendarDay {
  readonly conf: SignInRow;
  readonly signed: boolean;
  /** Today. */
  readonly day: number;
}

export class DailyClockModel extends ActivityBaseModel<DailyClockVo> {
  constructor() {
    super(ActivityIds.DAILY_CLOCK, DailyClockVo, ViewConst.DailyClockView);
  }

  /** The days of the current cycle. */
  getListData(): CalendarDay[] {
    const record = this.actData;
    if (!record) return [];
    return Object.values(ActivityConfig.getActivitySub(ActivityIds.DAILY_CLOCK) ?? {})
      .filter(({ ver, cycle }) => ver === record.parVer && cycle === record.cycle)
      .sort((a, b) => a.day - b.day)
      .map((conf) => ({ conf, signed: record.isSigned(conf.day), day: record.day }));
  }

  override getRedNum(): number {
    const isDue = !!this.actData && !this.actData.isSigned(this.actData.day);
    return this.firstLoginRedNum + this.getDayLoginRed() + Number(isDue);
  }
}
