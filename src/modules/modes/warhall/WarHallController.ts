import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { views } from './views.ts';
import { WarHallConst } from './WarHallConst.ts';
import { WarHallModel } from './WarHallModel.ts';
import { WarHallProxy } from './WarHallProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.WarHall]: WarHallController;
  }
}

/** The hall in the city that leads to all war plays. */
export class WarHallController extends BaseController<WarHallModel> {
  constructor() {
    super();
    this.model = new WarHallModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new WarHallProxy(this);
    this.registerFunc(WarHallConst.BUILD_WARHALL_REQ, proxy.warHallReq);
  }
}
