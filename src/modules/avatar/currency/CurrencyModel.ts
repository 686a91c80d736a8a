import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Knows who shows gold and coins: they stand in the player's record. */
export class CurrencyModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    const { CurrencyConversion, SetGameView, RecruitAwardView, CommGetRewardView } = ViewConst;
    const { TimeLimitRecAct, TimeLimitRecAct2, TimeLimitRecAct3, ArmyExploreActExplore } = ViewConst;
    this.addListenerView(CurrencyConversion, SetGameView, RecruitAwardView, CommGetRewardView);
    this.addListenerView(TimeLimitRecAct, TimeLimitRecAct2, TimeLimitRecAct3, ArmyExploreActExplore);
  }
}
