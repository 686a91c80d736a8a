import { clock } from '../../engine/clock.ts';
import { client, type RoleInfo } from '../client.ts';
import type { RoleReport } from './ChannelEvents.ts';
import type { Order, OrderReply } from './Platform.ts';
import { channelActions, type RecordConst } from './RecordConst.ts';

export interface PaymentRecord {
  readonly game_no: unknown;
  readonly product_id?: number | string;
  /** In cents. */
  readonly order_money: number;
  readonly order_name: string | undefined;
  readonly role_name: string | undefined;
  readonly role_level: number | undefined;
  readonly role_id: number | string | undefined;
  readonly server_name: string | undefined;
  readonly server_id: number | string | undefined;
  readonly ext: string;
}

export interface PaymentAnswer {
  /** "SUCCESS" when the payment went through. */
  readonly ret: string;
  readonly msg?: string;
}

type ReportRole = (role: RoleInfo, callback?: (answer: unknown) => void) => void;

/** The SDK that most channels share. The host page or the mini-game's package brings it. */
export interface TovSdk {
  login(callback: (result: object) => void): void;
  pay(record: PaymentRecord, callback: (answer: PaymentAnswer) => void): void;
  readonly createRole: ReportRole;
  readonly enterGame: ReportRole;
  readonly roleUpLevel: ReportRole;
  /** Sets what a shared link carries. */
  share(callback: () => void, query: string): void;
  /** Opens the channel's panel for sharing. */
  goShare(): void;
  dataPlacement(record: { readonly action: number }): void;
}

declare global {
  var TovSdk: TovSdk;
}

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
    client.toast?.(isPaid ? '充值成功!' : '充值失败!', !isPaid);
  });
}

const reports: Partial<Record<RoleReport, 'createRole' | 'enterGame' | 'roleUpLevel'>> = {
  createRole: 'createRole',
  enterGame: 'enterGame',
  levelUp: 'roleUpLevel',
};

/** Passes on the reports that the SDK knows, once there is a role to tell of. */
export function reportToSdk(report: RoleReport, callback?: (answer: unknown) => void): void {
  const operation = reports[report];
  const role = client.getRoleInfo?.();
  if (operation && role) TovSdk[operation](role, callback);
}

/** Who follows a link with this query is known as invited by that role. */
export const shareQuery = (roleId: number | string, version: number | string = ''): string =>
  `gameId=${globalThis._gameCfg_.gameId}&fromAid=${roleId}&sv=${version}`;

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
