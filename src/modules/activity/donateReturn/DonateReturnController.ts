import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { DonateReturnModel } from './DonateReturnModel.ts';
import { DonateReturnView } from './DonateReturnView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.DonateReturn]: DonateReturnController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DonateReturnView]: DonateReturnView;
  }
}

/** A part of what the lord donates to his alliance's studies comes back. */
export class DonateReturnController extends eventController(DonateReturnModel) {}

addEventPage(ViewConst.DonateReturnView, { DonateReturnView });
