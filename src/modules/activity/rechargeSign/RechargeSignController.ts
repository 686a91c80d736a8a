/*
 * Ties the model, the function ids and the page of the daily top-up rewards together as one
 * module. A row's claim comes in by its function id and leaves as a request with the day. The
 * declarations give the ids their controller and view types.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { RechargeSignConst } from './RechargeSignConst.ts';
import { RechargeSignModel } from './RechargeSignModel.ts';
import { RechargeSignView } from './RechargeSignView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RechargeSign]: RechargeSignController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RechargeSign]: RechargeSignView;
  }
}

/** A reward for each day on which the lord topped up enough. */
export class RechargeSignController extends eventController(RechargeSignModel, RechargeSignConst, (event) => ({
  // `day` is the day of the row that is claimed, not the count of days reached.
  RECHARGESIGN_REWARD_REQ: (day) => event.act('RECHARGESIGN_REWARD_REQ', { day }),
})) {}

addEventPage(ViewConst.RechargeSign, { RechargeSignView });
