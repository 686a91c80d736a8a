import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { GoalItem } from '../goalLists/GoalItem.ts';
import { LimitDeliveryConst } from './LimitDeliveryConst.ts';

class LimitDeliveryItem extends GoalItem {
  protected claim(goal: number): void {
    App.ControllerManager.applyFunc(ControllerConst.LimitDelivery, LimitDeliveryConst.LIMIT_GIFT_GETAWARD_REQ, goal);
  }
}

const record = () => modelOf(ControllerConst.LimitDelivery)?.actData;

/** The page of the event. */
export class LimitDeliveryView extends eventListPage(LimitDeliveryItem, record, ({ confs }) => confs) {
  protected override _resGroup = 'release_10003';
}
