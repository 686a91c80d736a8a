import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { PackConst } from './PackConst.ts';
import { PackModel } from './PackModel.ts';
import { PackProxy } from './PackProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Pack]: PackController;
  }
}

/** The bag. All gains and losses of all modules come through it. */
export class PackController extends BaseController<PackModel> {
  readonly packProxy = new PackProxy(this);

  constructor() {
    super();
    this.model = new PackModel(this);
    App.ViewManager.registerAll(views, this);
    const { packProxy: proxy } = this;
    this.registerFunc(PackConst.openPackMainView, (tab) => void App.ViewManager.open(ViewConst.PackMainView, tab));
    this.registerFunc(PackConst.closePackMainView, () => App.ViewManager.close(ViewConst.PackMainView));
    this.registerFunc(PackConst.ITEM_LOAD_DATA_REQ, proxy.loadReq);
    this.registerFunc(PackConst.ITEM_BACKPACK_USE_REQ, proxy.useReq);
    this.registerFunc(PackConst.ITEM_BACKPACK_ONE_KEY_USE_REQ, proxy.useAllReq);
    this.registerFunc(PackConst.ITEM_BACKPACK_BUY_REQ, proxy.buyReq);
    this.registerFunc(PackConst.ITEM_LUCKY_BAG_USE_REQ, proxy.luckyBagReq);
    this.registerFunc(PackConst.ITEM_LOCATION_REBEL_HEAD_REQ, proxy.locateReq);
    this.registerFunc(PackConst.ITEM_RECHARGECARD_USE_REQ, proxy.cardReq);
  }
}
