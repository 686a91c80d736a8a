import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { DayPayConst } from './DayPayConst.ts';
import { DayPayModel } from './DayPayModel.ts';
import { DayPayProxy } from './DayPayProxy.ts';
import { DayPayView } from './DayPayView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.DayPay]: DayPayController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DayPay]: DayPayView;
  }
}

/** Rewards for what is topped up on one day. */
export class DayPayController extends BaseController<DayPayModel> {
  private readonly proxy = new DayPayProxy(this);

  constructor() {
    super();
    this.model = new DayPayModel();
    addEventPage(ViewConst.DayPay, { DayPayView });
    this.registerFunc(DayPayConst.DAYPAY_REQ, this.proxy.claim);
  }
}
