import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PrewarDrillConst } from './PrewarDrillConst.ts';
import { PrewarDrillModel } from './PrewarDrillModel.ts';
import { PrewarDrillProxy } from './PrewarDrillProxy.ts';
import { views } from './views.ts';
import './fightResult.ts';
import './formation.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.WarDrill]: PrewarDrillController;
  }
}

/** Drills against famous heroes, with a limited number of tries a day. */
export class PrewarDrillController extends BaseController<PrewarDrillModel> {
  constructor() {
    super();
    this.model = new PrewarDrillModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new PrewarDrillProxy(this);
    this.registerFunc(PrewarDrillConst.DRILL_LOAD_REQ, proxy.load);
    this.registerFunc(PrewarDrillConst.DRILL_PURCHASE_REQ, proxy.purchase);
    this.registerFunc(PrewarDrillConst.DRILL_SWEEP_REQ, proxy.sweep);
    this.registerFunc(PrewarDrillConst.DRILL_CHALLENGE_REQ, proxy.challenge);
  }
}
