import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { SocialConfig } from './SocialConfig.ts';
import { SocialConst } from './SocialConst.ts';
import { SocialModel } from './SocialModel.ts';
import { SocialProxy } from './SocialProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Social]: SocialController;
  }
}

/** Friends and their gifts, enemies, and the blacklist. */
export class SocialController extends BaseController<SocialModel> {
  private readonly proxy = new SocialProxy(this);

  constructor() {
    super();
    this.model = new SocialModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(SocialConst.SOCIAL_INFO_REQ, proxy.load);
    this.registerFunc(SocialConst.SOCIAL_FRIEND_REQ, proxy.befriend);
    this.registerFunc(SocialConst.SOCIAL_FRIEND_ALL_REQ, proxy.befriendAll);
    this.registerFunc(SocialConst.SOCIAL_FRIEND_NAME_REQ, proxy.befriendByName);
    this.registerFunc(SocialConst.SOCIAL_FRIEND_UN_REQ, proxy.unfriend);
    this.registerFunc(SocialConst.SOCIAL_FRIEND_REC_REQ, proxy.recommend);
    this.registerFunc(SocialConst.SOCIAL_GIFT_REQ, proxy.sendGift);
    this.registerFunc(SocialConst.SOCIAL_GIFT_OBTAIN_REQ, proxy.takeGift);
    this.registerFunc(SocialConst.SOCIAL_BLOCK_REQ, proxy.block);
    this.registerFunc(SocialConst.SOCIAL_BLOCK_UN_REQ, proxy.unblock);
    this.registerFunc(SocialConst.SOCIAL_ENEMY_LOCK_REQ, proxy.lockEnemy);

    this.registerFunc(SocialConst.openSocialMainView, () => {
      if (AvatarUtil.getIsSysOpen(SystemId.friends)) App.ViewManager.open(ViewConst.SocialMain);
    });
    this.registerFunc(SocialConst.closeSocialMainView, () => App.ViewManager.close(ViewConst.SocialMain));
    this.registerFunc(SocialConst.openSocialTimer, () => {
      App.TimerManager.doTimer((SocialConfig.getRenovateTime() + 1) * 1000, 0, proxy.renew, this);
    });
    this.registerFunc(SocialConst.closeSocialTimer, () => App.TimerManager.remove(proxy.renew, this));
  }
}
