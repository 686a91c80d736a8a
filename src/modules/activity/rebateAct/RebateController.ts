import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { RebateConst } from './RebateConst.ts';
import { RebateMainView } from './RebateMainView.ts';
import { RebateModel } from './RebateModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RebateAct]: RebateController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RebateMainView]: RebateMainView;
  }
}

/** Packets that cost gold, and give back more after a while. */
export class RebateController extends eventController(RebateModel, RebateConst, (event) => ({
  REBATEACT_BUYPACKET_REQ: (tid) => event.act('REBATEACT_BUYPACKET_REQ', { tid }),
  REBATEACT_GETREBATE_REQ: (tid) => event.act('REBATEACT_GETREBATE_REQ', { tid }),
})) {}

addEventPage(ViewConst.RebateMainView, { RebateMainView });
