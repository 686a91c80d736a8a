/*
 * Connects the window of the palace pack with the server. The constructor registers the window as
 * a popup and adds it to the offers; both steps name the same view id, so they must stay in
 * agreement. When the window applies `PALACE_GIFT_REQ`, the handler turns the pack's `taskid` into
 * the `tid` of a `GIFTPALACE_BUY_REQ`. The two declarations give the ids of module and window
 * their types.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addOffer } from '#framework/view/offers.ts';
import { eventController } from '../activity/eventController.ts';
import { PalaceGiftConst } from './PalaceGiftConst.ts';
import { PalaceGiftModel } from './PalaceGiftModel.ts';
import { PalaceGiftView } from './PalaceGiftView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.PalaceGift]: PalaceGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PalaceGiftView]: PalaceGiftView;
  }
}

/** A pack for the level that the palace has reached, for gold. */
export class PalaceGiftController extends eventController(PalaceGiftModel, PalaceGiftConst, (event) => ({
  PALACE_GIFT_REQ: (tid) => event.act('GIFTPALACE_BUY_REQ', { tid }),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.PalaceGiftView, { PalaceGiftView }, this, LayerManager.UI_Popup);
    addOffer(ViewConst.PalaceGiftView, this);
  }
}
