import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { AwardsType } from './WarOrderConst.ts';
import type { WarOrderController } from './WarOrderController.ts';

export class WarOrderProxy extends ActivityBaseProxy<WarOrderController> {
  claim = (lv: number, type: AwardsType) => this.act('WARORDER_REQ', { lv, type });
  buyLevels = (id: number) => this.act('WARORDER_BUY_REQ', { id });
}
