import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GoalListModel } from '../goalLists/GoalListModel.ts';
import { HeroTrainVo } from './HeroTrainVo.ts';

export class HeroTrainModel extends GoalListModel<HeroTrainVo> {
  constructor() {
    super(ActivityIds.HERO_TRAIN, HeroTrainVo, ViewConst.HeroTrainAct);
  }
}
