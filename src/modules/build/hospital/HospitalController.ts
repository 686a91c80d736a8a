import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { HospitalConst } from './HospitalConst.ts';
import { HospitalModel } from './HospitalModel.ts';
import { HospitalProxy } from './HospitalProxy.ts';
import './lordDetails.ts';
import { views } from './views.ts';
import './idleHints.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Hospital]: HospitalController;
  }
}

/** Heals the wounded. */
export class HospitalController extends BaseController<HospitalModel> {
  private readonly proxy = new HospitalProxy(this);

  constructor() {
    super();
    this.model = new HospitalModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(HospitalConst.BUILD_HEAL_REQ, proxy.healReq);
    this.registerFunc(HospitalConst.BUILD_GETHEAL_REQ, proxy.getHealReq);
    this.registerFunc(HospitalConst.BUILD_HEALFINISH_REQ, proxy.healFinishReq);
    this.registerFunc(HospitalConst.BUILD_HEALSPEED_REQ, proxy.healSpeedReq);
  }
}
