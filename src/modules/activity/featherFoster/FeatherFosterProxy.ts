import { GearSaleProxy } from '../gearSales/GearSaleProxy.ts';
import type { FeatherFosterController } from './FeatherFosterController.ts';

export class FeatherFosterProxy extends GearSaleProxy<FeatherFosterController> {
  buy = (id: number) => this.deal('WING_BUY_REQ', { id });
}
