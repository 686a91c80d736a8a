/*
 * Joins the model, the function and the page of the pack shop. The function sends the number of a
 * pack as `NEW_SALE_REQ`; the payment for the other packs does not pass through it. Loading this
 * module also adds the page to the events, as a step outside the class.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { PayStoreConst } from './PayStoreConst.ts';
import { PayStoreMainView } from './PayStoreMainView.ts';
import { PayStoreModel } from './PayStoreModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.PayStoreAct]: PayStoreController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PayStoreAct]: PayStoreMainView;
  }
}

/** Packs for money, and one that is free. */
export class PayStoreController extends eventController(PayStoreModel, PayStoreConst, (event) => ({
  NEW_SALE_REQ: (id) => event.act('NEW_SALE_REQ', { id }),
})) {}

addEventPage(ViewConst.PayStoreAct, { PayStoreMainView });
