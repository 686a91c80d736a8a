import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { ProductionConst } from './ProductionConst.ts';
import { ProductionModel } from './ProductionModel.ts';
import { ProductionProxy } from './ProductionProxy.ts';
import { views } from './views.ts';
import './idleHints.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Production]: ProductionController;
  }
}

/** The workshop: it makes things, takes others apart, and sells for what comes of that. */
export class ProductionController extends BaseController<ProductionModel> {
  private readonly proxy = new ProductionProxy(this);

  constructor() {
    super();
    const { proxy } = this;
    this.model = new ProductionModel(this);
    App.ViewManager.registerAll(views, this);
    // Without a promise: the start does not wait for the workshop.
    this.registerFunc(ProductionConst.PRODUCTION_LOAD_REQ, () => void proxy.load());
    this.registerFunc(ProductionConst.PRODUCTION_PRODUCT_REQ, proxy.make);
    this.registerFunc(ProductionConst.PRODUCTION_FINISH_REQ, proxy.collect);
    this.registerFunc(ProductionConst.PRODUCTION_CANCEL_REQ, proxy.cancel);
    this.registerFunc(ProductionConst.PRODUCTION_SPEED_REQ, proxy.hasten);
    this.registerFunc(ProductionConst.PRODUCTION_SHOP_BUY_REQ, proxy.buy);
    this.registerFunc(ProductionConst.PRODUCTION_DECOMPOSE_REQ, proxy.takeApart);
    this.registerFunc(ProductionConst.PRODUCTION_DECOMPOSE_QUALITY_REQ, proxy.takeApartByQuality);
    this.registerFunc(ProductionConst.PRODUCTION_ONEKEY_GETAWARD_REQ, proxy.collectAll);
    this.registerFunc(ProductionConst.PRODUCTION_SHOP_REFRESH_REQ, proxy.refreshShop);
  }
}
