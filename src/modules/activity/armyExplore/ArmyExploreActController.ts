import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addEventPage } from '../activity/pages.ts';
import { ArmyExploreActConst } from './ArmyExploreActConst.ts';
import { ArmyExploreActGetRewardView } from './ArmyExploreActGetRewardView.ts';
import { ArmyExploreActModel } from './ArmyExploreActModel.ts';
import { ArmyExploreActProxy } from './ArmyExploreActProxy.ts';
import { ArmyExploreActView } from './ArmyExploreActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ArmyExploreAct]: ArmyExploreActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArmyExploreAct]: ArmyExploreActView;
    [ViewConst.ArmyExploreActGetReward]: ArmyExploreActGetRewardView;
  }
}

/** Scouts search twenty ruins; who finds most gets a place. */
export class ArmyExploreActController extends BaseController<ArmyExploreActModel> {
  private readonly proxy = new ArmyExploreActProxy(this);

  constructor() {
    super();
    this.model = new ArmyExploreActModel();
    addEventPage(ViewConst.ArmyExploreAct, { ArmyExploreActView });
    const popup = { ArmyExploreActGetRewardView };
    App.ViewManager.register(ViewConst.ArmyExploreActGetReward, popup, this, LayerManager.UI_Popup);
    this.registerFunc(ArmyExploreActConst.EXPLOREACT_LOTTER_REQ, this.proxy.lotter);
    this.registerFunc(ArmyExploreActConst.EXPLOREACT_GETAWARD_REQ, this.proxy.getAward);
  }
}
