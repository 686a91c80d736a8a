import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addOffer } from '#framework/view/offers.ts';
import { eventController } from '../activity/eventController.ts';
import { DcpGiftModel } from './DcpGiftModel.ts';
import { DcpGiftView } from './DcpGiftView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.DcpGift]: DcpGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DcpGiftView]: DcpGiftView;
  }
}

/** A pack for a chapter that was won, for money. */
export class DcpGiftController extends eventController(DcpGiftModel) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.DcpGiftView, { DcpGiftView }, this, LayerManager.UI_Popup);
    addOffer(ViewConst.DcpGiftView, this);
  }
}
