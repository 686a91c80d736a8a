import { AwardState } from '#framework/ids/AwardState.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { GoalListVo } from './GoalListVo.ts';

export abstract class GoalListModel<Vo extends GoalListVo> extends ActivityBaseModel<Vo> {
  /** One dot, however many goals are reached. */
  protected override getTodo(): number {
    return Number(!!this.actData?.confs.some(({ awdState }) => awdState === AwardState.CAN_GET));
  }
}
