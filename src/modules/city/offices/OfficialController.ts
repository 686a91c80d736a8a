import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { OfficialConst } from './OfficialConst.ts';
import { OfficialModel } from './OfficialModel.ts';
import { OfficialProxy } from './OfficialProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Official]: OfficialController;
  }
}

/** The offices of the palace: what heroes do who stay at home. */
export class OfficialController extends BaseController<OfficialModel> {
  private readonly proxy = new OfficialProxy(this);

  constructor() {
    super();
    this.model = new OfficialModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(OfficialConst.BUILD_OFFICER_SET_REQ, proxy.officialSetReq);
    this.registerFunc(OfficialConst.BUILD_OFFICER_ONEKEY_REQ, proxy.officialOneKeyReq);
    this.registerFunc(OfficialConst.BUILD_OFFICER_REMOVE_REQ, proxy.officialRemoveReq);
  }
}
