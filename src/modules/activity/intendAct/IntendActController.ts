import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { IntendActConst } from './IntendActConst.ts';
import { IntendActModel } from './IntendActModel.ts';
import { IntendActView } from './IntendActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Intend]: IntendActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.IntendAct]: IntendActView;
  }
}

/** Goals of all kinds. */
export class IntendActController extends eventController(IntendActModel, IntendActConst, (event) => ({
  INTEND_REQ: (id) => event.act('INTEND_REQ', { id }),
})) {}

addEventPage(ViewConst.IntendAct, { IntendActView });
