import { shell } from '#engine/device/shell.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import type { Charge } from '../charge.ts';
import type { Order } from '../Platform.ts';
import { StorePlatform } from './StorePlatform.ts';

/** What the shell calls the reports. It hears of no others. */
const codes: Readonly<Record<string, number>> = {
  createRole: 101,
  enterGame: 102,
  levelUp: 103,
  logoutGame: 104,
  completeTutorial: 105,
  vipLevelUp: 106,
  purchased: 107,
  joinUnion: 108,
  loginReward: 109,
  completeFirstCharge: 110,
  joinSiege: 111,
};

/** Values that the shell tells apart by their places. A name loses its bars, or it could push the price from its place. */
export const barForm = (values: readonly unknown[]): string =>
  values.map((value) => String(value ?? '').replaceAll('|', '｜')).join('|');

/** Shells that take most of what they are told as one line of values. */
export abstract class BarPlatform extends StorePlatform {
  /** The values of the last payment, for reports. */
  private paid: readonly unknown[] = [];

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      setAlarmNotif: (id, afterSeconds, title, content) =>
        shell.call('setAlarmNotif', JSON.stringify({ id, afterSeconds, title, content })),
      delAlarmNotif: (id) => shell.call('delAlarmNotif', JSON.stringify({ id })),
      delAllAlarmNotif: () => shell.call('delAllAlarmNotif'),
    };
  }

  override pay(reply: Charge, order: Order): void {
    const { extra, ...payment } = this.payment(reply, order);
    const { product_id, product_desc, game_no, order_name, product_name, order_money } = payment;
    this.paid = [product_id, product_desc, game_no, order_name, product_name, order_money];
    // What the channel gave goes back as it came. Nothing stands behind it.
    shell.call('pay', `${barForm(Object.values(payment))}|${extra}`);
  }

  protected override uploadUserInfo(name: string, value: number | string = ''): void {
    if (name === 'register') {
      shell.call('uploadUserInfo', '100|-1');
      return;
    }
    const player = client.getAvatar?.();
    if (!player) return;
    const hasRisen = this.noteLevel(name, player.lv);
    const code = codes[name];
    if (!code || (name === 'levelUp' && !hasRisen)) return;

    const returns = name === 'enterGame' && !player.cr && player.fo === 1;
    if (returns || (name === 'completeTutorial' && player.cr)) shell.call('showGameCommunity');
    const { id, ne } = LoginUtil.accountData?.lastServer ?? {};
    const vip = name === 'vipLevelUp' ? value : player.v;
    const league = client.getLeagueName?.();
    const role = [code, player.id, player.n, id, ne, player.lv, vip, player.g, league, player.ct];
    const isPaid = name === 'purchased' || name === 'completeFirstCharge';
    const order = isPaid && this.paid.length > 0 ? this.paid : Array(6).fill('');
    shell.call('uploadUserInfo', barForm([...role, ...order, name === 'loginReward' ? value : '']));
  }
}
