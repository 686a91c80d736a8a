import { GearSaleProxy } from '../gearSales/GearSaleProxy.ts';
import type { ArmorFosterController } from './ArmorFosterController.ts';

export class ArmorFosterProxy extends GearSaleProxy<ArmorFosterController> {
  buy = (i: number) => this.deal('ARMORFOSTER_PURCHASE_REQ', { i });
}
