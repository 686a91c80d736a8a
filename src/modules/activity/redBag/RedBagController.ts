import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { RedBagConst } from './RedBagConst.ts';
import { RedBagModel } from './RedBagModel.ts';
import { RedBagView } from './RedBagView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RedBag]: RedBagController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RedBagView]: RedBagView;
  }
}

/** Red envelopes for what is topped up while the event runs. */
export class RedBagController extends eventController(RedBagModel, RedBagConst, (event) => ({
  REDPACKET_REWARD_REQ: (target) => event.act('REDPACKET_REWARD_REQ', { target }),
})) {}

addEventPage(ViewConst.RedBagView, { RedBagView });
