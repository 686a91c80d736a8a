import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { DevicesConst } from './DevicesConst.ts';
import { DevicesModel } from './DevicesModel.ts';
import { DevicesProxy } from './DevicesProxy.ts';
import { views } from './views.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Devices]: DevicesController;
  }
}

/** Devices, the gear of the whole city: up to six stand in the Device Yard. */
export class DevicesController extends BaseController<DevicesModel> {
  private readonly proxy = new DevicesProxy(this);

  constructor() {
    super();
    const { proxy } = this;
    this.model = new DevicesModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(DevicesConst.DEVICES_LOAD_REQ, proxy.load);
    this.registerFunc(DevicesConst.DEVICES_STRENGTH_REQ, proxy.strengthen);
    this.registerFunc(DevicesConst.DEVICES_STAR_REQ, proxy.raiseStar);
    this.registerFunc(DevicesConst.DEVICES_ON_REQ, proxy.putIn);
    this.registerFunc(DevicesConst.DEVICES_OFF_REQ, proxy.takeOut);
    this.registerFunc(DevicesConst.DEVICES_COMPOSE_REQ, proxy.compose);
    this.registerFunc(DevicesConst.DEVICES_ALLCOMPOSE_REQ, proxy.composeAll);
    this.registerFunc(DevicesConst.DEVICES_DRAW_REQ, proxy.draw);
    this.registerFunc(DevicesConst.DEVICES_SHARE_REQ, proxy.share);
  }
}
