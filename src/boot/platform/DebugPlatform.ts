/*
 * Turns platform calls into calls on the host page and lets channel events succeed on the spot.
 * The login goes through the page's `InnerSdk` to `LoginUtil.loginSDKRes`, while `fireEvent` finds
 * its handlers in `events` by type. `init` has to run first, since it fills the list that
 * `enableFunc` reads.
 */
import { Log } from '#engine/Log.ts';
import { client } from '../client.ts';
import { LoginUtil } from '../LoginUtil.ts';
import type { EventHandlers } from './ChannelEvents.ts';
import { FunctionID } from './FunctionID.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

/** Builds without a channel: the host page logs the player in, and whatever a channel would be asked succeeds. */
export class DebugPlatform extends PlatformAdapter {
  override readonly keepsLoginOpen = true;

  override init(): boolean {
    super.init();
    // `spliceArr` filters only what is in the list now, so `super.init()` must have put the
    // defaults there. Of its 22 entries this takes out three and then adds four, which leaves 23.
    for (const id of [
      FunctionID.DISABLE_FIGHT_TEST,
      FunctionID.RECHARGE_CENT_TO_DOLLAR,
      FunctionID.RECHARGE_ACT_RMB_TO_DOLLAR,
    ])
      this.spliceArr(id);
    this.disableArray.push(
      FunctionID.H5_HERO_MODEL,
      FunctionID.QQKJ,
      FunctionID.IS_FULL_SCREEN,
      FunctionID.PLAY_NEW_GUILD_ANIM,
    );
    return true;
  }

  override getName(): string {
    return PlatformAdapter.debug;
  }

  override showLoading(text: string): void {
    globalThis.setloadtxt?.(text);
  }

  override hideLoading(): void {
    globalThis.removeLoading?.();
  }

  override loginSdk(): Promise<unknown> {
    return new Promise((resolve) => {
      // The promise stays pending until `InnerSdk` calls back, and `LoginUtil` has the login
      // before whoever awaits it goes on.
      InnerSdk.login((login) => {
        LoginUtil.loginSDKRes(login);
        resolve(login);
      });
    });
  }

  protected override get events(): EventHandlers {
    return {
      realname(callback, owner) {
        Log.trace('实名成功，回调发放奖励');
        callback.call(owner);
      },
      bindphone(callback, owner) {
        Log.trace('手机绑定成功!');
        client.toast?.(LoginUtil.tr('手机绑定成功!'));
        callback.call(owner);
      },
      getH5AttetionStatus(callback, owner) {
        Log.trace('已经关注!');
        callback.call(owner, true);
      },
      share(_role, callback, owner) {
        callback.call(owner);
        Log.trace('分享成功');
      },
      subscribe: (template) => client.toggleSubscription?.(template),
    };
  }
}
