import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { DailyClockConst } from './DailyClockConst.ts';
import { DailyClockModel } from './DailyClockModel.ts';
import { DailyClockProxy } from './DailyClockProxy.ts';
import { DailyClockView } from './DailyClockView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.DailyClock]: DailyClockController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DailyClockView]: DailyClockView;
  }
}

/** A gift for each day on which the lord signs in. */
export class DailyClockController extends BaseController<DailyClockModel> {
  private readonly proxy = new DailyClockProxy(this);

  constructor() {
    super();
    this.model = new DailyClockModel();
    addEventPage(ViewConst.DailyClockView, { DailyClockView });
    this.registerFunc(DailyClockConst.DAILYCLOCK_SIGN_REQ, this.proxy.sign);
  }
}
