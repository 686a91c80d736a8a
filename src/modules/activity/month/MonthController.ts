import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { MonthConst } from './MonthConst.ts';
import { MonthModel } from './MonthModel.ts';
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
export class MonthController extends eventController(MonthModel, MonthConst, (event) => ({
  MONTH_CARD_GET_AWARD_REQ: (targeId) => event.act('MONTH_CARD_GET_AWARD_REQ', { targeId }),
})) {}

addEventPage(ViewConst.MonthView, { MonthView });
