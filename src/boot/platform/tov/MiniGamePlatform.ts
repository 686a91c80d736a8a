/*
 * Maps loading screens, sharing and the name of the system to the runtime of a mini-game.
 * Subclasses supply `runtime`, and the methods here read it when they are called, not when the
 * platform is built.
 */
import { Log } from '#engine/Log.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { FunctionID } from '../FunctionID.ts';
import type { MiniGameRuntime } from './runtimes.ts';
import { TovPlatform } from './TovPlatform.ts';
import { gameQuery, shareQuery, shareWithSdk } from './tovSdk.ts';

/** Channels whose runtime takes the place of a browser. */
export abstract class MiniGamePlatform extends TovPlatform {
  /**
   * A subclass that overrides this replaces the whole list: what it does not repeat is lost.
   */
  protected override readonly on: readonly FunctionID[] = [
    FunctionID.SHARE,
    FunctionID.ATTENTION_ACT,
    FunctionID.COLLECTGIFT,
    FunctionID.AUTHORIZATION,
  ];

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      share(role, callback, owner, _unused, version) {
        // The SDK gets the query of this role with an empty callback; the caller's callback goes
        // only to `shareWithSdk`.
        TovSdk.share(() => {}, shareQuery(role, version));
        shareWithSdk(callback, owner);
      },
    };
  }

  /** Asked anew each time, because it is there only on its own channel. */
  protected abstract get runtime(): MiniGameRuntime;

  /**
   * The login of the base class calls this too, with its own text, before it asks the SDK.
   */
  override showLoading(title: string): void {
    this.runtime.showLoading({ title });
  }

  override hideLoading(): void {
    this.runtime.hideLoading();
  }

  override getOs(): number {
    return this.osNamed(this.runtime.getSystemInfoSync().system);
  }

  protected shareGame(): void {
    TovSdk.share(() => {}, gameQuery());
  }

  /** Deletes what was downloaded. The player has to come back for it. */
  protected clearDownloads(): void {
    // Read once, so that the callbacks below work on the same runtime that began the deletion.
    const { runtime } = this;
    runtime.showLoading({ title: LoginUtil.tr('缓存清理中...') });
    runtime.getFileSystemManager().rmdir({
      dirPath: `${runtime.env.USER_DATA_PATH}/resource`,
      recursive: true,
      success() {
        // Both outcomes hide the loading screen; otherwise it would stay over the game.
        runtime.hideLoading();
        runtime.showModal({
          title: LoginUtil.tr('提示'),
          content: LoginUtil.tr('缓存清理成功,请重新进入小程序!'),
          showCancel: false,
          // The dialog has no cancel button, and the program ends only once the player has
          // confirmed.
          success: ({ confirm }) => confirm && runtime.exitMiniProgram(),
        });
      },
      fail() {
        runtime.hideLoading();
        Log.warn('删除本地缓存失败~');
      },
    });
  }
}
