import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { GetTreasureActConst } from './GetTreasureActConst.ts';
import { GetTreasureActModel } from './GetTreasureActModel.ts';
import { GetTreasureActProxy } from './GetTreasureActProxy.ts';
import { GetTreasureActView } from './GetTreasureActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.GetTreasureAct]: GetTreasureActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GetTreasureAct]: GetTreasureActView;
  }
}

/** Three guards before a treasure. */
export class GetTreasureActController extends eventController(
  GetTreasureActModel,
  GetTreasureActConst,
  GetTreasureActProxy,
  (event) => ({
    CHESTACT_MERRO_REQ: event.challenge,
    CHESTACT_GETAWARD_REQ: event.claim,
  }),
) {}

addEventPage(ViewConst.GetTreasureAct, { GetTreasureActView });
