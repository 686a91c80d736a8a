import { FireEventType } from '#boot/platform/FireEventType.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { WxhpMainSkin } from './WxhpMainSkin.ts';

/** Asks whether the player likes the game. Who says so gets a reward, and the store's page. */
export class WxhpMainView extends viewOf(WxhpMainSkin)<AvatarController> {
  protected override childrenCreated(): void {
    this.messageLb.textFlow = StringUtils.formatTextFlow(App.tr(21345));
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.rateBtn.on('tap', () => void this.applyFunc(AvatarConst.AVATAR_RATING_REWARD_REQ));
  }

  override updateByModel(_model: BaseModel, message?: Notice): void {
    if (message !== ProtoType.AVATAR_RATING_REWARD_RES) return;
    App.ViewManager.closeView(this);
    Log.trace('The player rates the game');
    void platform.fireEvent(FireEventType.GOOGLESHOP);
  }
}
