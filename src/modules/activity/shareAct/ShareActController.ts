/*
 * Joins the share event's model, function ids and proxy into one controller. The table maps every
 * function id to the proxy method that sends its request, so a caller needs the id and not the
 * proxy. The `declare module` blocks add types alone, which let the ids lead to these classes.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ShareActConst } from './ShareActConst.ts';
import { ShareActModel } from './ShareActModel.ts';
import { ShareActProxy } from './ShareActProxy.ts';
import { ShareActTestUseView } from './ShareActTestUseView.ts';
import { ShareActView } from './ShareActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ShareAct]: ShareActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ShareAct]: ShareActView;
    [ViewConst.ShareActTestUse]: ShareActTestUseView;
  }
}

/** Rewards for sharing the game, and for the friends who come by it. */
export class ShareActController extends eventController(ShareActModel, ShareActConst, ShareActProxy, (event) => ({
  SHARE_FIRSTSHARE_REQ: event.shareSucReq,
  SHARE_GETEVERYDAYREWARD_REQ: event.giveDailyRewardReq,
  SHARE_GETACCUMULATEREWARD_REQ: event.giveAccRewardReq,
  SHARE_REFRESH_INVITE_INFO_REQ: event.giveInviteInfoReq,
  SHARE_INVITE_SUC_REWARD_REQ: event.giveInviteRewardReq,
  SHARE_TAKE_RED_REQ: event.takeRedPackReq,
  SHARE_SHOP_REQ: event.buyShopGoodReq,
})) {
  constructor() {
    super();
    // The popup reads `this.controller.model`, so its registration hands over this controller and
    // has to wait for the constructor.
    App.ViewManager.register(ViewConst.ShareActTestUse, { ShareActTestUseView }, this, LayerManager.UI_Popup);
  }
}

// Runs when the module is loaded, whether or not a controller has been made by then.
addEventPage(ViewConst.ShareAct, { ShareActView });
