/*
 * Ties the model, the function ids and the page of the top-up gifts together as one module. A
 * claim from a row arrives here by its function id and goes out as a request. The declarations
 * tell the type system which controller and view belong to the ids.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { RechargeRebateConst } from './RechargeRebateConst.ts';
import { RechargeRebateModel } from './RechargeRebateModel.ts';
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
export class RechargeRebateController extends eventController(RechargeRebateModel, RechargeRebateConst, (event) => ({
  // Wraps the bare number in the `targe` field that the message asks for.
  RECHARGERETURNACT_GETAWARD_REQ: (targe) => event.act('RECHARGERETURNACT_GETAWARD_REQ', { targe }),
})) {}

addEventPage(ViewConst.RechargeRebate, { RechargeRebateView });
