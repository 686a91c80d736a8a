import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { DayPayController } from './DayPayController.ts';

export class DayPayProxy extends ActivityBaseProxy<DayPayController> {
  claim = (id: number) => this.act('DAYPAY_REQ', { id });
}
