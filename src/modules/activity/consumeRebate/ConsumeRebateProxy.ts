import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { ConsumeRebateController } from './ConsumeRebateController.ts';

export class ConsumeRebateProxy extends ActivityBaseProxy<ConsumeRebateController> {
  claim = (consume: number) => this.act('CONSUMERETURNACT_GETAWARD_REQ', { consume });
}
