import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { SelectItemDetailView } from './SelectItemDetailView.ts';
import { WishConst } from './WishConst.ts';
import { WishModel } from './WishModel.ts';
import { WishView } from './WishView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Wish]: WishController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WishView]: WishView;
    [ViewConst.SelectItemDetail]: SelectItemDetailView;
  }
}

/** Lords choose what they wish for, and write it on a lantern. */
export class WishController extends eventController(WishModel, WishConst, (event) => ({
  WISH_GIFT_REQ: (id, cont) => event.act('WISH_GIFT_REQ', { id, cont }, 20503),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.WishView, { WishView }, this, LayerManager.UI_Main);
    App.ViewManager.register(ViewConst.SelectItemDetail, { SelectItemDetailView }, this, LayerManager.UI_Popup);
  }
}
