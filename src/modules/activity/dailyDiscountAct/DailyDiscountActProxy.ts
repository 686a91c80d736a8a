import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { DailyDiscountActController } from './DailyDiscountActController.ts';

export class DailyDiscountActProxy extends ActivityBaseProxy<DailyDiscountActController> {
  openChest = () => this.actAndShow('DAYGIFTGET_FREEAWARD_REQ', {});
}
