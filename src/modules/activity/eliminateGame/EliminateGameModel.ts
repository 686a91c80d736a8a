import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { EliminateGameVo } from './EliminateGameVo.ts';

const { EliminateGameMainView, EliminateGameView, EliminateTaskRewardView } = ViewConst;

export class EliminateGameModel extends ActivityBaseModel<EliminateGameVo> {
  constructor() {
    super(
      ActivityIds.ELIMINATEGAME_ACT,
      EliminateGameVo,
      EliminateGameMainView,
      EliminateGameView,
      EliminateTaskRewardView,
    );
  }

  /** One dot for everything, also when the event is over. */
  override getRedNum = (): number =>
    Number(!!(this.getDayLoginRed() || this.actData?.getFreeTime() || this.actData?.isHasTask()));
}
