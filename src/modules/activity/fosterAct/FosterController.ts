import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { FosterActMainView } from './FosterActMainView.ts';
import { FosterConst } from './FosterConst.ts';
import { FosterModel } from './FosterModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FosterAct]: FosterController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FosterActView]: FosterActMainView;
  }
}

/** Strengthening books costs less, and so do their materials. */
export class FosterController extends eventController(FosterModel, FosterConst, (event) => ({
  FOSTER_REQ: (id) => event.act('FOSTER_REQ', { id }, 1572),
})) {}

addEventPage(ViewConst.FosterActView, { FosterActMainView });
