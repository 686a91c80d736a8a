import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SetConst } from './SetConst.ts';
import { SetModel } from './SetModel.ts';
import { SetProxy } from './SetProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Set]: SetController;
  }
}

/** The options that the server keeps for the player. */
export class SetController extends BaseController<SetModel> {
  private readonly proxy = new SetProxy(this);

  constructor() {
    super();
    this.model = new SetModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(SetConst.SETTING_LOAD_REQ, this.proxy.load);
    this.registerFunc(SetConst.SETTING_SELECT_REQ, this.proxy.flip);
    this.registerFunc(SetConst.SETTING_UPDATETIME_REQ, this.proxy.setHours);
    this.registerFunc(SetConst.RESET_STATE, () => {
      App.ViewManager.close(ViewConst.HomeHead);
      App.ViewManager.getOpenView(ViewConst.HomeBase)?.removeShipRelative();
    });
  }
}
