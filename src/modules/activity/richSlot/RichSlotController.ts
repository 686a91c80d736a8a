import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { RichSlotActMainView } from './RichSlotActMainView.ts';
import { RichSlotConst } from './RichSlotConst.ts';
import { RichSlotGetItemView } from './RichSlotGetItemView.ts';
import { RichSlotModel } from './RichSlotModel.ts';
import { RichSlotProxy } from './RichSlotProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RichSlot]: RichSlotController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RichSlotView]: RichSlotActMainView;
    [ViewConst.RichSlotGetItemView]: RichSlotGetItemView;
  }
}

/** The reels whose plays come from topping up. */
export class RichSlotController extends eventController(RichSlotModel, RichSlotConst, RichSlotProxy, (event) => ({
  RICHSLOT_REQ: event.richSlotReq,
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.RichSlotGetItemView, { RichSlotGetItemView }, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.RichSlotView, { RichSlotActMainView });
