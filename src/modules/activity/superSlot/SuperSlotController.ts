import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { SuperSlotActRewardView } from '../slots/SuperSlotActRewardView.ts';
import { SuperSlotActMainView } from './SuperSlotActMainView.ts';
import { SuperSlotConst } from './SuperSlotConst.ts';
import { SuperSlotGetItemView } from './SuperSlotGetItemView.ts';
import { SuperSlotModel } from './SuperSlotModel.ts';
import { SuperSlotProxy } from './SuperSlotProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.SuperSlot]: SuperSlotController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SuperSlotView]: SuperSlotActMainView;
    [ViewConst.SuperSlotGetItemView]: SuperSlotGetItemView;
    [ViewConst.SuperSlotRewardView]: SuperSlotActRewardView;
  }
}

/** The reels that are paid for. It also has the list of prizes that all reels share. */
export class SuperSlotController extends eventController(SuperSlotModel, SuperSlotConst, SuperSlotProxy, (event) => ({
  SUPERSLOT_REQ: event.superSlotReq,
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.SuperSlotGetItemView, { SuperSlotGetItemView }, this, LayerManager.UI_Popup);
    App.ViewManager.register(ViewConst.SuperSlotRewardView, { SuperSlotActRewardView }, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.SuperSlotView, { SuperSlotActMainView });
