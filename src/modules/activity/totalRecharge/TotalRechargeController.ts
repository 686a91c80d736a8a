import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { TotalRechargeConst } from './TotalRechargeConst.ts';
import { TotalRechargeModel } from './TotalRechargeModel.ts';
import { TotalRechargeView } from './TotalRechargeView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TotalRecharge]: TotalRechargeController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TotalRecharge]: TotalRechargeView;
  }
}

/** Rewards for all that is topped up while the event runs. */
export class TotalRechargeController extends eventController(TotalRechargeModel, TotalRechargeConst, (event) => ({
  ADDRECHARGE_GETREWARD_REQ: (target) => event.act('ADDRECHARGE_GETREWARD_REQ', { target }),
})) {}

addEventPage(ViewConst.TotalRecharge, { TotalRechargeView });
