import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { DailyClockController } from './DailyClockController.ts';

export class DailyClockProxy extends ActivityBaseProxy<DailyClockController> {
  sign = (day: number) => this.act('DAILYCLOCK_SIGN_REQ', { day });
}
