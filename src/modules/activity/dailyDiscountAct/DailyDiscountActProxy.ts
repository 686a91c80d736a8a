import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { DailyDiscountActController } from './DailyDiscountActController.ts';

export class DailyDiscountActProxy extends ActivityBaseProxy<DailyDiscountActController> {
  openChest = () => this.act('DAYGIFTGET_FREEAWARD_REQ', {});
}
