import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type ContestGoal, ContestRewardItem } from '../ranks/ContestRewardItem.ts';
import { FeatActConst } from './FeatActConst.ts';

/** A reward for merit, or for places. */
export class FeatActRewardItem extends ContestRewardItem<ContestGoal> {
  protected event = () => modelOf(ControllerConst.FeatAct)?.actData;
  protected titleOf = ({ target }: ContestGoal) => App.tr(7739, formatStock(target));

  protected claimGoal({ target }: ContestGoal): void {
    App.ControllerManager.applyFunc(ControllerConst.FeatAct, FeatActConst.MILITARY_STAGE_REQ, target);
  }

  protected claimPlace(): void {
    App.ControllerManager.applyFunc(ControllerConst.FeatAct, FeatActConst.MILITARY_RANK_REQ);
  }
}
