import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AltarConst } from './AltarConst.ts';
import { AltarModel } from './AltarModel.ts';
import { AltarProxy } from './AltarProxy.ts';
import { views } from './views.ts';
import './fightResult.ts';
import './formation.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Altar]: AltarController;
  }
}

/** Five altars that are open in turn, each with battles to win one after the other. */
export class AltarController extends BaseController<AltarModel> {
  constructor() {
    super();
    this.model = new AltarModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new AltarProxy(this);
    this.registerFunc(AltarConst.ALTAR_LOAD_REQ, proxy.load);
    this.registerFunc(AltarConst.ALTAR_FIGHT_REQ, proxy.fight);
  }
}
