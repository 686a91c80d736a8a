import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { DayPayConst } from './DayPayConst.ts';
import { DayPayModel } from './DayPayModel.ts';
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
export class DayPayController extends eventController(DayPayModel, DayPayConst, (event) => ({
  DAYPAY_REQ: (id) => event.act('DAYPAY_REQ', { id }),
})) {}

addEventPage(ViewConst.DayPay, { DayPayView });
