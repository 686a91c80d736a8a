import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GodsuitConst } from './GodsuitConst.ts';
import { GodsuitModel } from './GodsuitModel.ts';
import { GodsuitProxy } from './GodsuitProxy.ts';
import { views } from './views.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Godsuit]: GodsuitController;
  }
}

/** God suits, which the player knows as regalia: the gear that the lord himself wears. */
export class GodsuitController extends BaseController<GodsuitModel> {
  private readonly proxy = new GodsuitProxy(this);

  constructor() {
    super();
    const { proxy } = this;
    this.model = new GodsuitModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(GodsuitConst.GODSUIT_LOAD_REQ, proxy.load);
    this.registerFunc(GodsuitConst.GODSUIT_PUTON_REQ, proxy.putOn);
    this.registerFunc(GodsuitConst.GODSUIT_TAKEOFF_REQ, proxy.takeOff);
    this.registerFunc(GodsuitConst.GODSUIT_STRENG_REQ, proxy.strengthen);
    this.registerFunc(GodsuitConst.GODSUIT_STAR_REQ, proxy.raiseStar);
    this.registerFunc(GodsuitConst.GODSUIT_BUILD_REQ, proxy.compose);
    this.registerFunc(GodsuitConst.GODSUIT_SUCC_REQ, proxy.refine);
    this.registerFunc(GodsuitConst.GODSUIT_SAVE_REQ, proxy.save);
    this.registerFunc(GodsuitConst.GODSUIT_CAPACIYT_REQ, proxy.buyRoom);
    this.registerFunc(GodsuitConst.GODSUIT_ONEBUILD_REQ, proxy.composeQuickly);
    this.registerFunc(GodsuitConst.GODSUIT_ONEPUTON_REQ, proxy.putOnBest);
    this.registerFunc(GodsuitConst.GODSUIT_SHARE_REQ, proxy.share);
    this.registerFunc(GodsuitConst.GODSUIT_CANCEL_REQ, proxy.cancel);
  }
}
