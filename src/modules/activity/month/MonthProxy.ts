import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { MonthController } from './MonthController.ts';

export class MonthProxy extends ActivityBaseProxy<MonthController> {
  claim = (targeId: number) => this.act('MONTH_CARD_GET_AWARD_REQ', { targeId });
}
