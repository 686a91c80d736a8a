/*
 * Joins the model, the proxy and the function ids of the wheel into one controller and makes its
 * two views known. A spin is asked for by function id, and the map given to eventController leads
 * that id to the request in the proxy. The page is added as soon as this module is imported, while
 * the popup with the prizes is registered when the controller is constructed.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { TurnTableRewardView } from './TurnTableRewardView.ts';
import { TurnTableView } from './TurnTableView.ts';
import { TurntableConst } from './TurntableConst.ts';
import { TurntableModel } from './TurntableModel.ts';
import { TurntableProxy } from './TurntableProxy.ts';

/**
 * Both declarations add types only and do nothing at run time.
 */
declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TurnTable]: TurntableController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TurnTableView]: TurnTableView;
    [ViewConst.TurnTableReward]: TurnTableRewardView;
  }
}

/** The wheel that turns for coins, and now and then for nothing. */
export class TurntableController extends eventController(TurntableModel, TurntableConst, TurntableProxy, (event) => ({
  TURN_TABLE_LOTTERY_REQ: event.turnTableLotteryReq,
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.TurnTableReward, { TurnTableRewardView }, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.TurnTableView, { TurnTableView });
