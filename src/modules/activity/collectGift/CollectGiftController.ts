import { BaseController } from '#framework/BaseController.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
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

class CollectGiftProxy extends ActivityBaseProxy<CollectGiftController> {
  colReadReq = () => this.act('COL_ACT_READ_REQ', {});
  colMarkReq = () => this.act('COL_ACT_MARK_REQ', {});
  collectRewardReq = (type: number) => this.act('COL_ACT_REWARD_REQ', { type });
}

/** Gifts for saving the game to the channel's list, and for starting it from there. */
export class CollectGiftController extends BaseController<CollectGiftModel> {
  constructor() {
    super();
    this.model = new CollectGiftModel();
    addEventPage(ViewConst.CollectGift, { CollectGiftActView });
    const proxy = new CollectGiftProxy(this);
    this.registerFunc(CollectGiftConst.COL_ACT_READ_REQ, proxy.colReadReq);
    this.registerFunc(CollectGiftConst.COL_ACT_MARK_REQ, proxy.colMarkReq);
    this.registerFunc(CollectGiftConst.COL_ACT_REWARD_REQ, proxy.collectRewardReq);
  }
}
