import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Knows who shows gold and coins: they stand in the player's record. */
export class CurrencyModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    const { CurrencyConversion, SetGameView, RecruitAwardView, CommGetRewardView } = ViewConst;
    const { TimeLimitRecAct, TimeLimitRecAct2, ArmyExploreActExplore } = ViewConst;
    for (const view of [CurrencyConversion, SetGameView, RecruitAwardView, CommGetRewardView])
      this.addListenerView(view);
    for (const view of [TimeLimitRecAct, TimeLimitRecAct2, ArmyExploreActExplore]) this.addListenerView(view);
  }

  notify(message: number | string): void {
    this.notifyView(this, message);
  }
}

registerClass('CurrencyModel', CurrencyModel);
