import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GoalListModel } from '../goalLists/GoalListModel.ts';
import { LimitDeliveryVo } from './LimitDeliveryVo.ts';

export class LimitDeliveryModel extends GoalListModel<LimitDeliveryVo> {
  constructor() {
    super(ActivityIds.LIMIT_DELIVERY, LimitDeliveryVo, ViewConst.LimitDelivery);
  }
}
