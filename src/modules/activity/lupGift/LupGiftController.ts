import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addOffer } from '#framework/view/offers.ts';
import { eventController } from '../activity/eventController.ts';
import { LupGiftModel } from './LupGiftModel.ts';
import { LupGiftView } from './LupGiftView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LupGift]: LupGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LupGiftView]: LupGiftView;
  }
}

/** A pack for a new level of the lord, for money. */
export class LupGiftController extends eventController(LupGiftModel) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.LupGiftView, { LupGiftView }, this, LayerManager.UI_Popup);
    addOffer(ViewConst.LupGiftView, this);
  }
}
