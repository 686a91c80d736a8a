import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { MealState } from './EatChickenConst.ts';
import { EatChickenVo } from './EatChickenVo.ts';

export class EatChickenModel extends ActivityBaseModel<EatChickenVo> {
  constructor() {
    super(ActivityIds.CHICKEN, EatChickenVo, ViewConst.EatChicken, ViewConst.OverView);
  }

  /** Without the daily dot: there are meals every day. */
  override getRedNum(): number {
    return this.firstLoginRedNum + Number(this.openState && this.actData?.ckState === MealState.ready);
  }
}
