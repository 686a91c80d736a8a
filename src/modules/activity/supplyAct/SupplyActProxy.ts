import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { SupplyActController } from './SupplyActController.ts';

export class SupplyActProxy extends ActivityBaseProxy<SupplyActController> {
  buy = (id: number) => this.act('SUPPLY_REQ', { id });
}
