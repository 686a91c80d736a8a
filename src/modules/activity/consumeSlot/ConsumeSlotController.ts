import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ConsumeSlotActMainView } from './ConsumeSlotActMainView.ts';
import { ConsumeSlotConst } from './ConsumeSlotConst.ts';
import { ConsumeSlotGetItemView } from './ConsumeSlotGetItemView.ts';
import { ConsumeSlotModel } from './ConsumeSlotModel.ts';
import { ConsumeSlotProxy } from './ConsumeSlotProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ConsumeSlot]: ConsumeSlotController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ConsumeSlotView]: ConsumeSlotActMainView;
    [ViewConst.ConsumeSlotGetItemView]: ConsumeSlotGetItemView;
  }
}

/** The reels whose plays come from spending. */
export class ConsumeSlotController extends eventController(
  ConsumeSlotModel,
  ConsumeSlotConst,
  ConsumeSlotProxy,
  (event) => ({
    CONSUMESLOT_REQ: event.consumeSlotReq,
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.ConsumeSlotGetItemView, { ConsumeSlotGetItemView }, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.ConsumeSlotView, { ConsumeSlotActMainView });
