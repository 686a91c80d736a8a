import { shell } from '#engine/device/shell.ts';
import { Log } from '#engine/Log.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import { ChannelPlatform } from '../ChannelPlatform.ts';

/** The apps, in which a native shell around the client speaks to the channel. */
export abstract class ShellPlatform extends ChannelPlatform {
  /** What the player is told of a payment, by the shell's word for its end. */
  protected get payTexts(): Readonly<Record<string, string>> {
    return {
      success: LoginUtil.tr('充值成功!'),
      fail: LoginUtil.tr('充值失败!'),
      error: LoginUtil.tr('支付出错!'),
    };
  }

  /** What the shell calls. */
  protected get callbacks(): Readonly<Record<string, (text: string) => void>> {
    return {
      sdkLoginRes: (text) => this.sdkLoginRes(text),
      payResult: (result) => {
        const text = this.payTexts[result];
        if (text) client.toast?.(text, result !== 'success');
      },
    };
  }

  override init(): boolean {
    super.init();
    this.showBackground();
    for (const [name, callback] of Object.entries(this.callbacks)) shell.on(name, callback);
    return true;
  }

  protected showBackground(): void {
    LoginUtil.addStageBg();
  }

  /** The shell answers later, and may log the player in again without being asked. */
  override async loginSdk(): Promise<void> {
    shell.call('doSdkLogin');
  }

  private sdkLoginRes(text: string): void {
    let login: ChannelLogin;
    try {
      login = this.readLogin(text);
    } catch {
      // Nothing of the text is logged, because it holds a token.
      Log.error("The native shell's login is no JSON");
      LoginUtil.loginRefused(LoginUtil.tr(6));
      return;
    }
    LoginUtil.loginSDKRes(login);
  }

  protected abstract readLogin(text: string): ChannelLogin;
}

/** The device's back key. One that the client has no use for is the shell's, which asks whether to leave the app. */
export function touchBack(): void {
  if (!client.closeNowView?.()) shell.call('notbackNotif');
}
