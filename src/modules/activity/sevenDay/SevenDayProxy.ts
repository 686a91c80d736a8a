import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { SevenDayController } from './SevenDayController.ts';

export class SevenDayProxy extends ActivityBaseProxy<SevenDayController> {
  claim = (taskId: number) => this.actAndShow('SEVENDAY_BOSS_GET_AWARD_REQ', { taskId });
  openBox = () => this.actAndShow('SEVENDAY_BOSS_GET_BOX_REQ', {});
}
