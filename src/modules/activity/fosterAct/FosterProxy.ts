import { GearSaleProxy } from '../gearSales/GearSaleProxy.ts';
import type { FosterController } from './FosterController.ts';

export class FosterProxy extends GearSaleProxy<FosterController> {
  buy = (id: number) => this.deal('FOSTER_REQ', { id });
}
