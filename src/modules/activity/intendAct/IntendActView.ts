import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { GoalItem } from '../goalLists/GoalItem.ts';
import { IntendActConst } from './IntendActConst.ts';

class IntendActItem extends GoalItem {
  protected claim(goal: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Intend, IntendActConst.INTEND_REQ, goal);
  }
}

const record = () => modelOf(ControllerConst.Intend)?.actData;

/** The page of the event. */
export class IntendActView extends eventListPage(IntendActItem, record, ({ confs }) => confs) {
  protected override _resGroup = 'release_10056';
}
