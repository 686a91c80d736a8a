import type { OrderReply } from '#boot/platform/Platform.ts';
import { clock } from '#engine/clock.ts';
import type { Call } from './noted.ts';
import { openChannel } from './openChannel.ts';

export const order = {
  productId: 'p6',
  money: '19.99',
  extendMoney: '2.99',
  gold: 60,
  desc: 'A chest',
  uid: '77',
  uname: 'wei',
  aid: 5,
  roleName: 'Wei',
  roleLevel: 9,
  serid: 3,
  serName: 'S3',
};

/** What the account server answers to an order where the channel needs more than its number. */
export const charge = {
  chargeConfig: { order_id: 'N1', product_id: 's6', amount: 2.99, timestamp: 1800, extra: 'a|b' },
  signature: 'sig',
};

/** What a channel is told, and how many of the shares counted. */
export interface Sent {
  readonly login: readonly Call[];
  readonly pay: readonly Call[];
  /** The lord enters the game at level 9, and is twice said to have risen: to 9 and to 10. */
  readonly report: readonly Call[];
  readonly share: readonly Call[];
}

/** Lets a player log in, pay, enter the game, rise and share it. */
export async function sentBy(id: string, r: unknown): Promise<Sent & { logins: unknown[] }> {
  const { adapter, channel, lord, logins } = openChannel(id);
  channel.heard();
  await adapter.loginSdk();
  const login = channel.heard();

  const release = clock.takeOver(lord.ct);
  const settled = () => new Promise(setImmediate);
  adapter.pay({ s: 0, r } as OrderReply, order);
  await settled();
  const pay = channel.heard();

  await adapter.fireEvent('updateRole', 'enterGame');
  await adapter.fireEvent('updateRole', 'levelUp');
  lord.lv = 10;
  await adapter.fireEvent('updateRole', 'levelUp');
  const report = channel.heard();

  await adapter.fireEvent('share', 5, () => {}, undefined, undefined, 2);
  await settled();
  release();
  return { login, pay, report, share: channel.heard(), logins };
}
