import { ActivityVo } from '../activity/ActivityVo.ts';
import type { DailyClockBody } from './messages.ts';

export class DailyClockVo extends ActivityVo {
  /** Days of the cycle on which the lord has signed in. */
  signs: readonly number[] = [];
  cycle = 0;
  /** The day of the cycle that it is now. */
  day = 0;

  override updateData(body: DailyClockBody): void {
    super.updateData(body);
    // The marks of the last cycle would bar the lord from signing in.
    const isNewCycle = !!body.cycle && body.cycle !== this.cycle;
    this.signs = body.signs ?? (isNewCycle ? [] : this.signs);
    this.cycle = body.cycle || this.cycle;
    this.day = body.day || this.day;
  }

  isSigned = (day: number): boolean => this.signs.includes(day);
}
