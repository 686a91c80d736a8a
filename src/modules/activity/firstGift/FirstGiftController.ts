import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { FirstGiftModel } from './FirstGiftModel.ts';
import { FirstGiftView } from './FirstGiftView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FirstGiftAct]: FirstGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FirstGiftAct]: FirstGiftView;
  }
}

/** The offer for a first purchase. Until he has made it, it meets the lord wherever he wants to top up. */
export class FirstGiftController extends eventController(FirstGiftModel) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.FirstGiftAct, { FirstGiftView }, this, LayerManager.UI_Popup);
  }
}
