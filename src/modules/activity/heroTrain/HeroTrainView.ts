import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { GoalItem } from '../goalLists/GoalItem.ts';
import { HeroTrainConst } from './HeroTrainConst.ts';

class HeroTrainItem extends GoalItem {
  protected claim(goal: number): void {
    App.ControllerManager.applyFunc(ControllerConst.HeroTrainAct, HeroTrainConst.TRAINHERO_GETREWARD_REQ, goal);
  }
}

const record = () => modelOf(ControllerConst.HeroTrainAct)?.actData;

/** The page of the event. */
export class HeroTrainView extends eventListPage(HeroTrainItem, record, ({ confs }) => confs) {
  protected override _resGroup = 'release_10026';
}
