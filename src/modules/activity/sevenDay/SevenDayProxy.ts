import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { SevenDayController } from './SevenDayController.ts';

export class SevenDayProxy extends ActivityBaseProxy<SevenDayController> {
  claim = (taskId: number) => this.act('SEVENDAY_BOSS_GET_AWARD_REQ', { taskId });
  openBox = () => this.act('SEVENDAY_BOSS_GET_BOX_REQ', {});
}
