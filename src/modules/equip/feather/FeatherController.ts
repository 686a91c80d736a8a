import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { FeatherConst } from './FeatherConst.ts';
import { FeatherModel } from './FeatherModel.ts';
import { FeatherProxy } from './FeatherProxy.ts';
import { views } from './views.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Feather]: FeatherController;
  }
}

/** Wings for heroes, and the souls in their sockets. */
export class FeatherController extends BaseController<FeatherModel> {
  private readonly proxy = new FeatherProxy(this);

  constructor() {
    super();
    this.model = new FeatherModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(FeatherConst.FEATHER_LOAD_REQ, proxy.load);
    this.registerFunc(FeatherConst.FEATHER_GENERATE_REQ, proxy.generate);
    this.registerFunc(FeatherConst.FEATHER_BUY_REQ, proxy.buy);
    this.registerFunc(FeatherConst.FEATHER_IDENTIFY_REQ, proxy.identify);
    this.registerFunc(FeatherConst.FEATHER_WEAR_REQ, proxy.wear);
    this.registerFunc(FeatherConst.FEATHER_RESLOVED_REQ, proxy.resolve);
    this.registerFunc(FeatherConst.FEATHER_SOUL_UPGRADE_REQ, proxy.upgradeSoul);
    this.registerFunc(FeatherConst.FEATHER_SHARE_REQ, proxy.share);
  }
}
