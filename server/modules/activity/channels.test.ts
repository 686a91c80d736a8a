/*
 * Checks that a lord's payments, purchases and claims hold across channels, where the same pack
 * has another id and amounts another unit. Each test enters as the same account on the shared
 * server, buys through the order route, and then compares replies or the lord's record. Purchases
 * add up within a test, so the order of the steps matters.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Channels } from '#resource/tables/src/ids/channels.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';

const { cents, wholeMoney } = Channels;

const enterThrough = (channel: number) => Player.enter(server, 'mid', 7, 'secret', channel);

/** As the channel's client does it. */
async function buy(player: Player, pid: number) {
  // Only a 200 leads to an order. A refusal is handed back as it is, which lets a test expect
  // soldOut.
  const { state } = player.ask('AVATAR_GET_RECHGOLD_REQ', { pid });
  const { price: money, money: scur } = server.tables.row('recharge_base', pid) ?? {};
  if (state === 200)
    await Player.http(server, '/action/pay/createOrder', { productId: pid, acc: 'mid', serid: 7, money, scur });
  clock.advance(100);
  return state;
}

test('a lord who comes through another channel finds there what he has paid, bought and claimed', async () => {
  // Targets follow the channel's unit: 600 with unit 1 and 6 with unit 100 name the same step.
  const claim = (player: Player, unit: number) =>
    [
      player.ask('ADDRECHARGE_GETREWARD_REQ', { target: 600 / unit }),
      player.ask('REDPACKET_REWARD_REQ', { target: String(600 / unit) }),
      player.ask('DAYPAY_REQ', { id: 600 / unit }),
      player.ask('DAYPAY_REQ', { id: 1 }),
    ].map(({ state }) => state);

  const before = await enterThrough(cents);
  expect(claim(before, 1)).toEqual([200, 200, 200, 200]);
  expect([await buy(before, 23), await buy(before, 57)]).toEqual([200, 200]);
  before.leave();

  const player = await enterThrough(wholeMoney);
  // The figures are in whole money here: 129 is 30 + 98 + 1, the amounts that the rebate lists,
  // and the step claimed as 600 before now shows as 6.
  expect(player.ask('ACTIVITY_LOADOPERATE_REQ', {}).body.list).toEqual(
    expect.arrayContaining(
      [
        { id: ActivityIds.FIRST_CHARGE, rc: 129 },
        { id: ActivityIds.TOTAL_RECHARGE, r: 129, hasget: [6] },
        { id: ActivityIds.RED_PACKET, rc: 129, ac: [6] },
        { id: ActivityIds.DAYPAY_ACT, recharge: 129, result: { 1: 0, 6: 0, 30: 1, 98: 1 } },
        { id: ActivityIds.RECHARGE_REBATE, c: [30, 98, 1] },
        { id: ActivityIds.RECHARGESIGN_ACT, c: 99 },
        { id: ActivityIds.DAILY_GIFT, aw: ['1:257'] },
        { id: ActivityIds.GROW_FUND, buy: true, conf: expect.objectContaining({ pid: 223 }) },
      ].map((event) => expect.objectContaining(event)),
    ),
  );
  expect(claim(player, 100)).toEqual(Array(4).fill(Reason.alreadyClaimed));
  // Packs 23 and 57 were bought on the first channel; 223 and 257 are their counterparts here, so
  // they count as sold.
  expect([await buy(player, 223), await buy(player, 257)]).toEqual([Reason.soldOut, Reason.soldOut]);
  const rs = [223, 257].map((k) => ({ k, v: 1 }));
  expect(player.ask('AVATAR_LOAD_REQ', {}).body).toMatchObject({ r: 129, rs });
});

test.each([
  [cents, 3],
  [cents, 8],
  [wholeMoney, 206],
])(
  'on channel %i the first gold pack, %i, brings the things of the First Gift, and no other does',
  async (channel, pid) => {
    const player = await enterThrough(channel);
    const tokens = () => server.lord.count(Items.grandRecruitToken);
    const had = tokens();
    await buy(player, pid);
    expect(tokens() - had).toBe(5);
    player.leave();
    // A second purchase, through cents whatever the first channel was, must leave the gain at 5.
    await buy(await enterThrough(cents), 1);
    expect(tokens() - had).toBe(5);
  },
);

test('a pack brings the same blessing on every channel', async () => {
  const coins = async (channel: number, pid: number) => {
    const player = await enterThrough(channel);
    // Read after entering, so that only the purchase counts in the difference.
    const had = server.lord.record.gc;
    await buy(player, pid);
    return server.lord.record.gc - had;
  };
  // Uses up the first purchase, which brings extra things, so that the two measured below are
  // alike.
  await coins(cents, 1);
  expect([await coins(wholeMoney, 202), await coins(cents, 2)]).toEqual([90, 90]);
});
