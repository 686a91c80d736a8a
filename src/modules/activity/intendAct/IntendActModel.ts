import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GoalListModel } from '../goalLists/GoalListModel.ts';
import { IntendActVo } from './IntendActVo.ts';

export class IntendActModel extends GoalListModel<IntendActVo> {
  constructor() {
    super(ActivityIds.INTEND, IntendActVo, ViewConst.IntendAct);
  }
}
