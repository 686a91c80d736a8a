import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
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
export class ArmyExploreActController extends eventController(
  ArmyExploreActModel,
  ArmyExploreActConst,
  ArmyExploreActProxy,
  (event) => ({
    EXPLOREACT_LOTTER_REQ: event.lotter,
    EXPLOREACT_GETAWARD_REQ: event.getAward,
  }),
) {
  constructor() {
    super();
    const popup = { ArmyExploreActGetRewardView };
    App.ViewManager.register(ViewConst.ArmyExploreActGetReward, popup, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.ArmyExploreAct, { ArmyExploreActView });
