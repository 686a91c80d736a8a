import { shell } from '#engine/device/shell.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import { LoginViewIds } from '../../views/LoginViewIds.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { type Charge, extraText } from '../charge.ts';
import type { Order } from '../Platform.ts';
import { ShellPlatform } from './ShellPlatform.ts';

/** The shell's login. */
interface ShellUser {
  readonly uid?: number | string;
  readonly uname?: string;
  readonly token?: string;
  readonly timeStamp?: number | string;
}

/** The editions outside China: their shells also report the role, pay through a store and switch the account. */
export abstract class StorePlatform extends ShellPlatform {
  protected override get callbacks() {
    return { ...super.callbacks, switchAcc: () => this.switchAcc() };
  }

  protected override get events(): EventHandlers {
    return { updateRole: (name, value) => this.uploadUserInfo(name, value) };
  }

  protected override readLogin(text: string): ChannelLogin {
    const { uid, uname, token: tokenid, timeStamp: timestamp }: ShellUser = JSON.parse(text);
    return { uid, uname, tokenid, timestamp };
  }

  protected abstract uploadUserInfo(name: string, value?: number | string): void;

  /** The shell has logged the player out. If he is only choosing a server, its next login is enough. */
  switchAcc(): void {
    if (!LoginUtil.isViewOpen(LoginViewIds.LoginView)) {
      client.leaveGame?.();
      if (LoginUtil.accountData) LoginUtil.accountData.reconnect = false;
      LoginUtil.loginSDKReq();
    }
    this.uploadUserInfo('logoutGame');
  }

  protected payment({ r: { chargeConfig } }: Charge, order: Order) {
    const player = client.getAvatar?.();
    const goods = client.tr?.(10902, order.gold);
    return {
      role_id: player?.id,
      role_name: order.roleName,
      role_level: player?.lv,
      vip_level: player?.v,
      guild_name: client.getLeagueName?.() ?? '',
      server_id: order.serid,
      server_name: order.serName,
      game_no: chargeConfig.order_id,
      order_money: order.extendMoney,
      product_desc: goods,
      order_name: goods,
      product_name: goods,
      product_id: chargeConfig.product_id,
      extra: extraText(chargeConfig),
    };
  }

  /** The form in which the English editions pay. */
  protected payAsJson(reply: Charge, order: Order): void {
    shell.call('pay', JSON.stringify({ ...this.payment(reply, order), ext1: '1', rsa: '' }));
  }
}
