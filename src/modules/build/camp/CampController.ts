import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { CampConst } from './CampConst.ts';
import { CampModel } from './CampModel.ts';
import { CampProxy } from './CampProxy.ts';
import { views } from './views.ts';
import './idleHints.ts';
import './lordDetails.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Camp]: CampController;
  }
}

/** Trains troops in the four barracks. */
export class CampController extends BaseController<CampModel> {
  private readonly proxy = new CampProxy(this);

  constructor() {
    super();
    this.model = new CampModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(CampConst.BUILD_TRAINING_REQ, proxy.buildTrainingReq);
    this.registerFunc(CampConst.BUILD_TRAININGSPEED_REQ, proxy.buildTrainingSpeedReq);
    this.registerFunc(CampConst.BUILD_GETTRAINEE_REQ, proxy.buildGetTraineeReq);
    this.registerFunc(CampConst.BUILD_TRAININGFINISH_REQ, proxy.buildTrainFinishReq);
    this.registerFunc(CampConst.BUILD_TRAINING_CANCEL_REQ, proxy.buildTrainCancelReq);
  }
}
