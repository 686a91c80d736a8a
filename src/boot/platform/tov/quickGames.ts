/** The quick games of phone makers, save for Vivo's, whose runtime also plays the sounds. */
import { Log } from '#engine/Log.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import { channelSettings } from '../ChannelSettings.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { PagePlatform } from './PagePlatform.ts';
import type { TovLogin } from './sdk.ts';
import { TovPlatform } from './TovPlatform.ts';

/**
 * The flags show in tov.test.ts: the login goes out without a loading text, payments carry no
 * `product_id`, and the level is reported once more on entering.
 */
export class HuaweiPlatform extends PagePlatform {
  protected override readonly id = PlatformAdapter.huawei;
  protected override readonly tellsLogin = false;
  protected override readonly namesProduct = false;
  protected override readonly reportsAll = true;
}

export class MeizuPlatform extends PagePlatform {
  protected override readonly id = PlatformAdapter.meizu;
  protected override readonly reportsAll = true;

  override init(): boolean {
    super.init();
    LoginUtil.addStageBg();
    // Here the package code is the game's id from the page's configuration, while Oppo and Xiaomi
    // take theirs from the channel settings.
    TovSdk.init({ package_code: globalThis._gameCfg_.gameId });
    return true;
  }

  /** This channel also says when a login fails. -1: the app shall be closed. */
  override loginSdk(): Promise<TovLogin> {
    // Does not call the parent's login, so it has to call `loggedIn` itself. If the SDK calls
    // neither listener, the promise stays open.
    return new Promise((resolve, reject) => {
      const failed = (failure: { readonly status: number }) => {
        Log.trace('The channel login failed:', failure);
        // Not every host offers `close`. The promise is rejected in either case, so a waiting
        // caller learns of the failure.
        if (failure.status === -1) globalThis.close?.();
        reject(new Error(`status ${failure.status}`));
      };
      TovSdk.login((login) => {
        // Comes before `resolve`, so that the login is noted before those who wait for it go on.
        this.loggedIn(login);
        resolve(login);
      }, failed);
    });
  }
}

export class OppoPlatform extends TovPlatform {
  protected override readonly id = PlatformAdapter.oppo;
  protected override readonly tellsLogin = false;
  protected override readonly namesProduct = false;
  protected override readonly reportsAll = true;

  override init(): boolean {
    super.init();
    // Read during `init`, not when the module loads, and renamed to the keys that the SDK takes.
    const { packageCode: package_code, packageName: package_name } = channelSettings();
    TovSdk.init({ package_code, package_name, appVersion: '1.1', engineVersion: '2.1' });
    return true;
  }
}

export class XiaomiPlatform extends TovPlatform {
  protected override readonly id = PlatformAdapter.xiaomi;

  override init(): boolean {
    super.init();
    TovSdk.init({ package_code: channelSettings().packageCode });
    return true;
  }
}
