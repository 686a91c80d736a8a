import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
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
export class FirstChargeController extends eventController(
  FirstChargeModel,
  FirstChargeConst,
  FirstChargeProxy,
  (event) => ({
    FIRSTPAY_GETAWARD_REQ: event.claim,
  }),
) {}

addEventPage(ViewConst.FirstCharge, { FirstChargeView });
