import { clock } from '#engine/clock.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { RoleReport } from '../ChannelEvents.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { channelActions, type RecordConst } from '../RecordConst.ts';
import type { PaymentRecord, RoleAnswer } from './sdk.ts';

/** What the SDK wants to know of a purchase. `orderReply` holds the order's number. */
export const paymentRecord = ({ r }: OrderReply, order: Order): PaymentRecord => ({
  game_no: r,
  product_id: order.productId,
  // Rounded, because 100 times 0.29 is less than 29.
  order_money: Math.round(Number(order.money) * 100),
  order_name: client.tr?.(10902, order.gold),
  role_name: order.roleName,
  role_level: order.roleLevel,
  role_id: order.aid,
  server_name: order.serName,
  server_id: order.serid,
  ext: String(r),
});

/** Pays and tells the player how it went. */
export function payWithSdk(record: PaymentRecord): void {
  TovSdk.pay(record, ({ ret }) => {
    const isPaid = ret === 'SUCCESS';
    client.toast?.(isPaid ? LoginUtil.tr('充值成功!') : LoginUtil.tr('充值失败!'), !isPaid);
  });
}

const reports: Partial<Record<RoleReport, 'createRole' | 'enterGame' | 'roleUpLevel'>> = {
  createRole: 'createRole',
  enterGame: 'enterGame',
  levelUp: 'roleUpLevel',
};

/** Passes on the reports that the SDK knows, once there is a role to tell of. */
export function reportToSdk(report: RoleReport, callback?: (answer: RoleAnswer) => void): void {
  const operation = reports[report];
  const role = client.getRoleInfo?.();
  if (operation && role) TovSdk[operation](role, callback);
}

/** What a shared link carries as long as no player has shared it. */
export const gameQuery = (): string => `gameId=${globalThis._gameCfg_.gameId}`;

/** Who follows a link with this query is known as invited by that role. */
export const shareQuery = (roleId: number | string, version: number | string = ''): string =>
  `${gameQuery()}&fromAid=${roleId}&sv=${version}`;

/** Opens the panel for sharing. The channel does not say whether the player shared: after a while it counts as done. */
export function shareWithSdk(callback: () => void, owner?: unknown): void {
  TovSdk.goShare();
  clock.after(5000, () => callback.call(owner));
}

/** Passes on the steps of the start that have a number with the channels. */
export function recordWithSdk(point: RecordConst): void {
  const action = channelActions[point];
  if (action !== undefined) TovSdk.dataPlacement({ action });
}
