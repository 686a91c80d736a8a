import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TotalRechargeController } from './TotalRechargeController.ts';

export class TotalRechargeProxy extends ActivityBaseProxy<TotalRechargeController> {
  claim = (target: number) => this.act('ADDRECHARGE_GETREWARD_REQ', { target });
}
