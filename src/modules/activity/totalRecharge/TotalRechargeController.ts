import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { TotalRechargeConst } from './TotalRechargeConst.ts';
import { TotalRechargeModel } from './TotalRechargeModel.ts';
import { TotalRechargeProxy } from './TotalRechargeProxy.ts';
import { TotalRechargeView } from './TotalRechargeView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TotalRecharge]: TotalRechargeController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TotalRecharge]: TotalRechargeView;
  }
}

/** Rewards for all that is topped up while the event runs. */
export class TotalRechargeController extends BaseController<TotalRechargeModel> {
  private readonly proxy = new TotalRechargeProxy(this);

  constructor() {
    super();
    this.model = new TotalRechargeModel();
    addEventPage(ViewConst.TotalRecharge, { TotalRechargeView });
    this.registerFunc(TotalRechargeConst.ADDRECHARGE_GETREWARD_REQ, this.proxy.claim);
  }
}
