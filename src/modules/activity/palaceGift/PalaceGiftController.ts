import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { PalaceGiftConst } from './PalaceGiftConst.ts';
import { PalaceGiftModel } from './PalaceGiftModel.ts';
import { PalaceGiftProxy } from './PalaceGiftProxy.ts';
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
export class PalaceGiftController extends BaseController<PalaceGiftModel> {
  private readonly proxy = new PalaceGiftProxy(this);

  constructor() {
    super();
    this.model = new PalaceGiftModel();
    App.ViewManager.register(ViewConst.PalaceGiftView, { PalaceGiftView }, this, LayerManager.UI_Popup);
    this.registerFunc(PalaceGiftConst.PALACE_GIFT_REQ, this.proxy.buy);
  }
}
