import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { RechargeRebateConst } from './RechargeRebateConst.ts';
import { RechargeRebateModel } from './RechargeRebateModel.ts';
import { RechargeRebateProxy } from './RechargeRebateProxy.ts';
import { RechargeRebateView } from './RechargeRebateView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RechargeRebate]: RechargeRebateController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RechargeRebate]: RechargeRebateView;
  }
}

/** Gifts for single top-ups of certain amounts. */
export class RechargeRebateController extends BaseController<RechargeRebateModel> {
  private readonly proxy = new RechargeRebateProxy(this);

  constructor() {
    super();
    this.model = new RechargeRebateModel();
    addEventPage(ViewConst.RechargeRebate, { RechargeRebateView });
    this.registerFunc(RechargeRebateConst.RECHARGERETURNACT_GETAWARD_REQ, this.proxy.claim);
  }
}
