import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { MonthConst } from './MonthConst.ts';
import { MonthModel } from './MonthModel.ts';
import { MonthProxy } from './MonthProxy.ts';
import { MonthView } from './MonthView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Month]: MonthController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MonthView]: MonthView;
  }
}

/** Cards that pay every day for as long as they last. */
export class MonthController extends BaseController<MonthModel> {
  private readonly proxy = new MonthProxy(this);

  constructor() {
    super();
    this.model = new MonthModel();
    addEventPage(ViewConst.MonthView, { MonthView });
    this.registerFunc(MonthConst.MONTH_CARD_GET_AWARD_REQ, this.proxy.claim);
  }
}
