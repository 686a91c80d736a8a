/*
 * Logs in without any SDK, by handing the account from `LoginUtil.gameCfg` to
 * `LoginUtil.loginSDKRes`; apart from that the defaults of `PlatformAdapter` apply.
 */
import { Log } from '#engine/Log.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

/** Test builds for iOS: every player is the configured test account. */
export class IosPlatform extends PlatformAdapter {
  override init(): boolean {
    super.init();
    LoginUtil.addStageBg();
    Log.trace('ios platform init success');
    return true;
  }

  override getName(): string {
    return PlatformAdapter.ios;
  }

  override async loginSdk(): Promise<string> {
    Log.trace(' ios 模拟sdk登陆');
    const { testAccount } = LoginUtil.gameCfg;
    // Rejects the promise before `loginSDKRes` has been given anything.
    if (!testAccount) throw new Error('The configuration names no test account');
    LoginUtil.loginSDKRes({ acc: testAccount.acc, pwd: testAccount.pwd });
    return '请求登陆成功'; // as written
  }
}
