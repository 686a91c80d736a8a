import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { FosterActMainView } from './FosterActMainView.ts';
import { FosterConst } from './FosterConst.ts';
import { FosterModel } from './FosterModel.ts';
import { FosterProxy } from './FosterProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FosterAct]: FosterController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FosterActView]: FosterActMainView;
  }
}

/** Strengthening books costs less, and so do their materials. */
export class FosterController extends BaseController<FosterModel> {
  private readonly proxy = new FosterProxy(this);

  constructor() {
    super();
    this.model = new FosterModel();
    addEventPage(ViewConst.FosterActView, { FosterActMainView });
    this.registerFunc(FosterConst.FOSTER_REQ, this.proxy.buy);
  }
}
