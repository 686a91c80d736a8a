import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { views as guideViews } from '../guide/views.ts';
import { MissionConst } from './MissionConst.ts';
import { MissionModel } from './MissionModel.ts';
import { MissionProxy } from './MissionProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Mission]: MissionController;
  }
}

/** Main and side tasks, daily tasks and achievements. The tutorial is no module: its screens are registered here. */
export class MissionController extends BaseController<MissionModel> {
  constructor() {
    super();
    this.model = new MissionModel(this);
    App.ViewManager.registerAll([...views, ...guideViews], this);
    const proxy = new MissionProxy(this);
    this.registerFunc(MissionConst.MISSION_LOAD_REQ, proxy.load);
    this.registerFunc(MissionConst.MISSION_FINISH_REQ, proxy.claim);
    this.registerFunc(MissionConst.MISSION_GET_DAILY_TRS_REQ, proxy.openBox);
    this.registerFunc(MissionConst.MISSION_CHECK_FINISH_REQ, proxy.check);
  }
}
