import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { GrowFundController } from './GrowFundController.ts';

export class GrowFundProxy extends ActivityBaseProxy<GrowFundController> {
  claim = (taskId: number) => this.act('GROWTH_FUND_GETAWARD_REQ', { taskId });
  openBox = (taskId: number) => this.act('GROWTH_FUND_GET_SEVER_AWARD_REQ', { taskId });
}
