import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { SaleController } from './SaleController.ts';

export class SaleProxy extends ActivityBaseProxy<SaleController> {
  buy = (id: number) => this.act('SALE_ACT_BUY_REQ', { id });
}
