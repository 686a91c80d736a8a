import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { CollectGiftActView } from './CollectGiftActView.ts';
import { CollectGiftConst } from './CollectGiftConst.ts';
import { CollectGiftModel } from './CollectGiftModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.CollectGift]: CollectGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CollectGift]: CollectGiftActView;
  }
}

/** Gifts for saving the game to the channel's list, and for starting it from there. */
export class CollectGiftController extends eventController(CollectGiftModel, CollectGiftConst, (event) => ({
  COL_ACT_READ_REQ: () => event.act('COL_ACT_READ_REQ', {}),
  COL_ACT_MARK_REQ: () => event.act('COL_ACT_MARK_REQ', {}),
  COL_ACT_REWARD_REQ: (type) => event.act('COL_ACT_REWARD_REQ', { type }),
})) {}

addEventPage(ViewConst.CollectGift, { CollectGiftActView });
