import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { WishConst } from './WishConst.ts';
import { WishModel } from './WishModel.ts';
import { WishProxy } from './WishProxy.ts';
import { WishView } from './WishView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Wish]: WishController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WishView]: WishView;
  }
}

/** Lords choose what they wish for, and write it on a lantern. */
export class WishController extends BaseController<WishModel> {
  private readonly proxy = new WishProxy(this);

  constructor() {
    super();
    this.model = new WishModel();
    App.ViewManager.register(ViewConst.WishView, { WishView }, this, LayerManager.UI_Main);
    this.registerFunc(WishConst.WISH_GIFT_REQ, this.proxy.wish);
  }
}
