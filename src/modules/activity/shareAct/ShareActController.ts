import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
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
export class ShareActController extends BaseController<ShareActModel> {
  private readonly proxy = new ShareActProxy(this);

  constructor() {
    super();
    this.model = new ShareActModel();
    addEventPage(ViewConst.ShareAct, { ShareActView });
    App.ViewManager.register(ViewConst.ShareActTestUse, { ShareActTestUseView }, this, LayerManager.UI_Popup);
    const { proxy } = this;
    this.registerFunc(ShareActConst.SHARE_FIRSTSHARE_REQ, proxy.shareSucReq);
    this.registerFunc(ShareActConst.SHARE_GETEVERYDAYREWARD_REQ, proxy.giveDailyRewardReq);
    this.registerFunc(ShareActConst.SHARE_GETACCUMULATEREWARD_REQ, proxy.giveAccRewardReq);
    this.registerFunc(ShareActConst.SHARE_REFRESH_INVITE_INFO_REQ, proxy.giveInviteInfoReq);
    this.registerFunc(ShareActConst.SHARE_INVITE_SUC_REWARD_REQ, proxy.giveInviteRewardReq);
    this.registerFunc(ShareActConst.SHARE_TAKE_RED_REQ, proxy.takeRedPackReq);
    this.registerFunc(ShareActConst.SHARE_SHOP_REQ, proxy.buyShopGoodReq);
  }
}
