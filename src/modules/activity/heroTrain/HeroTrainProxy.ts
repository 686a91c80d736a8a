import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { HeroTrainController } from './HeroTrainController.ts';

export class HeroTrainProxy extends ActivityBaseProxy<HeroTrainController> {
  claim = (taskId: number) => this.act('TRAINHERO_GETREWARD_REQ', { taskId });
}
