import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CentralPlainsConst } from './CentralPlainsConst.ts';
import { CentralPlainsModel } from './CentralPlainsModel.ts';
import { CentralPlainsProxy } from './CentralPlainsProxy.ts';
import { views } from './views.ts';
import './formation.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.CentralPlains]: CentralPlainsController;
  }
}

/** Two camps fight for three points on the central plains. */
export class CentralPlainsController extends BaseController<CentralPlainsModel> {
  constructor() {
    super();
    this.model = new CentralPlainsModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new CentralPlainsProxy(this);
    this.registerFunc(CentralPlainsConst.PLAINS_LOAD_REQ, proxy.load);
    this.registerFunc(CentralPlainsConst.PLAINS_BFLOAD_REQ, proxy.loadBattle);
    this.registerFunc(CentralPlainsConst.PLAINS_PUSH_WINDOWS_REQ, proxy.watch);
    this.registerFunc(CentralPlainsConst.PLAINS_SET_ARMY_REQ, proxy.signUp);
    this.registerFunc(CentralPlainsConst.PLAINS_REWARD_REQ, proxy.claimGoal);
    this.registerFunc(CentralPlainsConst.PLAINS_TAKE_AWARD_REQ, proxy.claimAward);
    this.registerFunc(CentralPlainsConst.PLAINS_REPORT_REQ, proxy.loadReports);
    this.registerFunc(CentralPlainsConst.PLAINS_REFRESH_STORE_REQ, proxy.refreshShop);
    this.registerFunc(CentralPlainsConst.PLAINS_PURCHASE_REQ, proxy.buy);
    this.registerFunc(CentralPlainsConst.PLAINS_RESURRECTION_REQ, proxy.revive);
    this.registerFunc(CentralPlainsConst.PLAINS_DISPATCH_REQ, proxy.dispatch);
    this.registerFunc(CentralPlainsConst.PLAINS_BREAK_OUT_REQ, proxy.breakOut);
  }
}
