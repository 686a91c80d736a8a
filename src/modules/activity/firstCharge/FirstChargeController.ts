import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { FirstChargeConst } from './FirstChargeConst.ts';
import { FirstChargeModel } from './FirstChargeModel.ts';
import { FirstChargeProxy } from './FirstChargeProxy.ts';
import { FirstChargeView } from './FirstChargeView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FirstCharge]: FirstChargeController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FirstCharge]: FirstChargeView;
  }
}

/** Three gifts for the first top-ups. */
export class FirstChargeController extends BaseController<FirstChargeModel> {
  private readonly proxy = new FirstChargeProxy(this);

  constructor() {
    super();
    this.model = new FirstChargeModel();
    addEventPage(ViewConst.FirstCharge, { FirstChargeView });
    this.registerFunc(FirstChargeConst.FIRSTPAY_GETAWARD_REQ, this.proxy.claim);
  }
}
