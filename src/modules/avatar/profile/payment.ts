import { LoginUtil } from '#boot/LoginUtil.ts';
import type { Order } from '#boot/platform/Platform.ts';
import { App } from '#framework/App.ts';
import type { RechargeRow } from './config/rows.ts';
import type { AvatarInfo } from './messages.ts';

export type PayOrder = Order;

/** What the account server has to know to make an order. What has no value is left out. */
export function orderFor(
  product: RechargeRow,
  player: AvatarInfo,
  { gold, give }: { readonly gold: number; readonly give: number },
): PayOrder {
  const { accountData } = LoginUtil;
  const { uid, uname } = platform.sdkuser ?? {};
  const order = {
    uid,
    uname,
    gameId: App.gameCfg.gameId,
    productId: product.pid,
    acc: accountData?.account,
    aid: player.id,
    roleName: player.n,
    roleLevel: player.lv,
    money: product.price,
    scur: product.money,
    channel: accountData?.channel,
    serid: accountData?.lastServer.id,
    serName: accountData?.lastServer.ne,
    gold,
    give,
    extendMoney: product.extendmoney,
    desc: product.desc,
  };
  return Object.fromEntries(Object.entries(order).filter(([, value]) => value)) as unknown as PayOrder;
}
