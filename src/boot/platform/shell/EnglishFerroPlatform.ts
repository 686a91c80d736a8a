/*
 * Joins the game to a shell that takes payments and role reports as JSON. `readLogin` keeps the
 * login in `this.sdkuser`, from which later reports take the user's name. The shell's product list
 * goes to the global `sdkuser` instead, so the two must not be confused. Reports carry their type
 * by name, with no table of codes and no check for a risen level.
 */
import { shell } from '#engine/device/shell.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { linkTo } from '../ChannelSettings.ts';
import type { Charge } from '../charge.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { touchBack } from './ShellPlatform.ts';
import { StorePlatform } from './StorePlatform.ts';

declare global {
  /**
   * Left by the page or by the channel: the player's login, or, where `FERRO_RECHARGE_CENT` is on, how the store writes the
   * price of each recharge product.
   */
  var sdkuser: Readonly<Record<string, unknown>> | undefined;
}

/** The English app whose shell also knows the store's prices. */
export class EnglishFerroPlatform extends StorePlatform {
  protected override readonly id = PlatformAdapter.englishferro;
  protected override readonly on = [
    FunctionID.FERRO_RECHARGE_CENT,
    FunctionID.WXHAOPING,
    FunctionID.FB_BTN,
    FunctionID.RECHARGE_CENT_TO_DOLLAR,
  ];
  protected override readonly off = [FunctionID.PLAY_NEW_GUILD_ANIM];
  protected override get payTexts(): Readonly<Record<string, string>> {
    return {
      success: 'Top-up succeed!',
      fail: 'Top-up failed!',
      error: 'Payment went wrong!',
    };
  }

  protected override get callbacks() {
    return {
      ...super.callbacks,
      touchBack,
      // The shell sends the list as JSON text. It replaces the whole global, so nothing of an
      // earlier list remains.
      getGoogleProductsRes: (text: string) => {
        globalThis.sdkuser = JSON.parse(text);
      },
    };
  }

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      switchAccount: () => shell.call('doLogout'),
      share(_role, callback, owner) {
        shell.call('fbShare', linkTo('network'));
        // The game's callback follows the call directly and does not depend on how the share ends.
        callback.call(owner);
      },
      fbPage: () => shell.call('goFbHomePage', linkTo('gamePage')),
      googleshop: () => shell.call('openGoogleShop'),
    };
  }

  protected override showBackground(): void {
    LoginUtil.addStageBg1();
  }

  protected override readLogin(text: string): ChannelLogin {
    // Text that is no JSON throws here, before `this.sdkuser` changes, and `ShellPlatform` then
    // refuses the login.
    const login = super.readLogin(text);
    this.sdkuser = login;
    return login;
  }

  override pay(reply: Charge, order: Order): void {
    this.payAsJson(reply, order);
  }

  protected override uploadUserInfo(type: string): void {
    // This report precedes the role, so it has to be handled before the check below, which would
    // drop it. It names only the server.
    if (type === 'enterServer') {
      const { id: server_id, ne: server_name } = LoginUtil.accountData?.lastServer ?? {};
      shell.call('uploadUserInfo', JSON.stringify({ server_id, server_name, type }));
      return;
    }
    const role = client.getRoleInfo?.();
    if (!role) return;
    // The shell's names differ from the client's for two fields: `role_level` goes out as `level`,
    // and `has_gold` as `hasGold`.
    const { role_id, role_name, server_id, server_name, role_level: level, has_gold: hasGold, vip_level } = role;
    const { uname } = this.sdkuser ?? {};
    const report = { uname, role_id, role_name, server_id, server_name, level, hasGold, vip_level, type };
    shell.call('uploadUserInfo', JSON.stringify(report));
  }
}
