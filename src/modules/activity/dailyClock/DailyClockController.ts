import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { DailyClockConst } from './DailyClockConst.ts';
import { DailyClockModel } from './DailyClockModel.ts';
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
export class DailyClockController extends eventController(DailyClockModel, DailyClockConst, (event) => ({
  DAILYCLOCK_SIGN_REQ: (day) => event.act('DAILYCLOCK_SIGN_REQ', { day }),
})) {}

addEventPage(ViewConst.DailyClockView, { DailyClockView });
