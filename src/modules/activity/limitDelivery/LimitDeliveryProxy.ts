import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { LimitDeliveryController } from './LimitDeliveryController.ts';

export class LimitDeliveryProxy extends ActivityBaseProxy<LimitDeliveryController> {
  claim = (taskId: number) => this.act('LIMIT_GIFT_GETAWARD_REQ', { taskId });
}
