import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { BlessShareActConst } from './BlessShareActConst.ts';
import { BlessShareActModel } from './BlessShareActModel.ts';
import { BlessShareActView } from './BlessShareActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.BlessShareAct]: BlessShareActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BlessShareAct]: BlessShareActView;
  }
}

/** Who tops up also brings gifts to his alliance. */
export class BlessShareActController extends eventController(BlessShareActModel, BlessShareActConst, (event) => ({
  GRT_GIFT_REQ: () => event.act('UNIONACT_GET_REQ', {}, 20146),
})) {}

addEventPage(ViewConst.BlessShareAct, { BlessShareActView });
