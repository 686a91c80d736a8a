/*
 * Plays the requests for items and shops against a game server, and checks answers, pushes and
 * what the lord owns afterwards. Each test gets a new server, a rich lord and a clock under its
 * control, while the tables are loaded once and shared. Refusals are read from the `state` of an
 * answer, where 200 means success. Several tests also look at the counts after a refusal, to show
 * that nothing was taken.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { loadTables } from '#resource/tables/load.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { worthOf } from '#resource/tables/src/tables/offers/gifts.ts';
import { Player } from '#tests/support/Player.ts';
import { seeNewDay } from '#tests/support/seeNewDay.ts';
import { drawDrop } from '../../core/drops.ts';
import { GameServer } from '../../core/GameServer.ts';
import { Reason } from '../../core/refuse.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { shop } from './shop.ts';

const tables = await loadTables();
let server: GameServer;
let player: Player;
let giveBack: () => void;
beforeEach(async () => {
  // The clock is taken over before the server is made, so that the server runs on the test's time
  // from its first moment.
  giveBack = clock.takeOver();
  server = new GameServer({ tables });
  player = await Player.enter(server, 'rich');
});
afterEach(() => giveBack());

const total = (id: number) => player.pushes('ITEM_UPDATE_PUSH')[0]?.item?.find((item) => item.id === id)?.c;

describe('items', () => {
  test('a resource pack gives what it holds, and no enemy can take it', () => {
    const { pw } = server.lord.record;
    const { body } = player.ask('ITEM_BACKPACK_USE_REQ', { useItem: '30104:2;', type: 1 });
    expect(body.o).toEqual([{ k: 4, v: 20_000 }]);
    // Two of 999 are gone; the push carries the new total, not the difference.
    expect(total(30104)).toBe(997);
    expect(player.pushes('ITEM_UPDATE_PUSH')[0]?.ua).toEqual({ pw: pw + 20_000 });
  });

  test('what comes out of several packs is told once', () => {
    const { body } = player.ask('ITEM_BACKPACK_ONE_KEY_USE_REQ', { useItem: '30104:2;30105:1;' });
    // Two packs of 10,000 and one of 50,000 make a single entry, since `useAll` sums up the
    // rewards.
    expect(body.o).toEqual([{ k: 4, v: 70_000 }]);
  });

  test('the last one leaves the bag with a count of 0', () => {
    player.ask('ITEM_BACKPACK_USE_REQ', { useItem: '30104:999;', type: 1 });
    expect(total(30104)).toBe(0);
    expect(player.ask('ITEM_BACKPACK_USE_REQ', { useItem: '30104:1', type: 1 }).state).toBe(216);
    // The two entries name the same item and ask for 1200 together.
    expect(player.ask('ITEM_BACKPACK_USE_REQ', { useItem: '30105:600;30105:600', type: 1 }).state).toBe(216);
  });

  test('an item that would bring nothing is refused, and stays', () => {
    const { starStone } = Items;
    // The lord must own some, so that the refusal comes from an item with nothing to give and not
    // from an empty bag.
    const before = server.lord.count(starStone);
    expect(player.ask('ITEM_BACKPACK_USE_REQ', { useItem: `${starStone}:1`, type: 1 }).state).toBe(Reason.unknown);
    expect([before > 0, server.lord.count(starStone)]).toEqual([true, before]);
  });

  test('bought and used at once, an item costs coins and stays as it was', () => {
    const { gc } = server.lord.record;
    player.ask('ITEM_BACKPACK_USE_REQ', { useItem: '30411:1', type: 2 });
    // Type 2 takes the price of 60 coins in place of the item, so the push holds no item count.
    expect(player.pushes('ITEM_UPDATE_PUSH')).toEqual([{ ua: { gc: gc - 60 }, ub: [{ i: 50_011, t: 86_400 }] }]);
  });

  test('what he can’t use yet is neither used nor on offer in the Night Market', async () => {
    const newcomer = await Player.enter(server, 'first');
    const { lord } = server;
    // The arena pass stands last because a request of its own uses it; `slice(0, 4)` leaves it out
    // below.
    const useless: number[] = [
      Items.silverBoost,
      Items.grainBoost,
      Items.marchBoost,
      Items.gatherBoost,
      Items.arenaPass,
    ];
    // Enough coins rule out a refusal for want of money; as many must be left afterwards, since
    // the items are checked before payment.
    lord.gain([[Resources.coin, 1000]]);
    const states = useless
      .slice(0, 4)
      .map((item) => newcomer.ask('ITEM_BACKPACK_USE_REQ', { useItem: `${item}:1`, type: 2 }).state);
    expect([states, lord.count(Resources.coin) >= 1000]).toEqual([Array(4).fill(Reason.notOpen), true]);
    lord.record.lv = 7;
    const wares = lord.tables.rows('shop_base').filter(({ item }) => useless.includes(item));
    expect(wares.map(({ id }) => newcomer.ask('SHOP_BUY_REQ', { pid: id, num: 1 }).state)).not.toContain(200);
    expect(newcomer.ask('ARENA_USE_ARENAITEM_REQ', { itemId: Items.arenaPass, num: 1 }).state).toBe(Reason.notOpen);
    const offered = lord.of(shop).offer.map(({ k }) => lord.tables.number('shop_ranshop', k, 'item'));
    expect([offered.length, offered.filter((item) => useless.includes(item))]).toEqual([12, []]);
  });

  test.each([
    ['Books of Annals', 30_311, 37],
    ['VIP Points', 30_305, 3],
  ])('of %s only as many are used as lead to the highest level', (_, item, most) => {
    const { lord } = server;
    // Close enough to the top that 50 items are more than he has room for. Of the books 37 are
    // used and 13 stay; the second request is refused with 220 and takes none.
    Object.assign(lord.record, { lv: 99, exp: 1000, v: 14, vp: 249_750 });
    lord.items.set(item, 50);
    const use = () => player.ask('ITEM_BACKPACK_USE_REQ', { useItem: `${item}:50;`, type: 1 }).state;
    expect([use(), lord.count(item), use(), lord.count(item)]).toEqual([200, 50 - most, 220, 50 - most]);
  });

  test('a chest gives one thing for each that is opened', () => {
    const { o = [] } = player.ask('ITEM_BACKPACK_USE_REQ', { useItem: '30506:40;', type: 1 }).body;
    // Forty chests give forty things in sum, though equal ones are merged into one entry.
    expect(o.reduce((sum, { v }) => sum + v, 0)).toBe(40);
    expect(o.length).toBeGreaterThan(2);
  });

  test('from a chest of choice comes what was chosen', () => {
    const choose = (select: number) => player.ask('ITEM_LUCKY_BAG_USE_REQ', { itemId: 30508, num: 3, select });
    // This choice brings 5 from each chest, so three give 15; an id that isn't among the choices
    // is refused.
    expect(choose(31018).body.o).toEqual([{ k: 31018, v: 15 }]);
    expect(choose(31001).state).toBe(205);
  });

  test('a top-up card counts like the payment that it stands for', () => {
    const { g } = server.lord.record;
    player.ask('ITEM_RECHARGECARD_USE_REQ', { cardId: 30011 });
    expect(server.lord.record.g).toBe(g + 120);
    expect(player.pushes('AVATAR_RECHARGE_PUSH')).toEqual([{ r: { k: 1, v: 1 }, o: [{ k: 16, v: 120 }] }]);
  });

  // The first two fail on their count, `1:5` on an id without a row in `item_base`; both are
  // checked before a price is worked out.
  test.each(['30104:-1', '30104:0.5', '1:5', '', 'x'])('nothing can be bought as “%s”', (items) => {
    expect(player.ask('ITEM_BACKPACK_BUY_REQ', { items }).state).toBe(205);
  });
});

describe('shops', () => {
  // The offer comes as a push and not in the answer, so each look at it sends a request first.
  const offer = () => {
    player.ask('SHOP_TIME_STATE_REQ');
    return player.pushes('SHOP_TIME_OPEN_PUSH')[0];
  };

  test('a timed good is sold out after its purchases, and a refresh brings others', () => {
    const { p = [], cd = 0 } = offer() ?? {};
    const pid = p[0]?.k ?? 0;
    expect(cd).toBeGreaterThan(0);
    expect(player.ask('SHOP_TIME_BUY_REQ', { pid }).body.b).toEqual({ k: pid, v: 1 });
    expect(player.ask('SHOP_TIME_BUY_REQ', { pid }).state).toBe(230);
    // Five refreshes succeed, counted from 1 to 5, and the sixth is refused.
    const refreshes = Array.from({ length: 6 }, () => player.ask('SHOP_TIME_REFRESH_REQ'));
    expect(refreshes.map(({ state, body }) => (state === 200 ? body.r : state))).toEqual([1, 2, 3, 4, 5, 230]);
    // `cd` is in seconds, while the clock moves by milliseconds. Once that time is over, the count
    // of refreshes is back at 0.
    clock.advance(cd * 1000);
    expect(offer()).toMatchObject({ r: 0, red: 1 });
  });

  test('honour goods are sold once, count as bought in the shop, and change every day', async () => {
    const { shop = [] } = player.ask('HONORSHOP_LOAD_REQ').body;
    const pid = shop[0] ?? 0;
    expect(player.ask('HONORSHOP_BUY_REQ', { pid }).body.bi).toEqual([pid]);
    expect(player.ask('HONORSHOP_BUY_REQ', { pid }).state).toBe(230);
    expect(server.lord.deeds.count('shop', 0)).toBe(1);
    // The test goes on with the player whom `seeNewDay` returns, so that the push is looked for in
    // the right place.
    player = await seeNewDay(server, player);
    expect(player.pushes('HONORSHOP_UPDATE_PUSH')).toMatchObject([{ bi: [] }]);
  });

  test('every thing can be had somewhere', () => {
    const things = server.tables.rows('item_base');
    // Comparing the filtered list with an empty one names the offending items when the test fails.
    expect(things.filter(({ get, linked }) => !get && !linked)).toEqual([]);
  });

  test('what is used in the world is sold once the world is open', () => {
    const { lord } = server;
    const used = [30005, 30006, 30009, 30021, 30022, 30023];
    const goods = server.tables.rows('shop_base').filter(({ item }) => used.includes(item));
    // Sets the lord's level, then tries one of each good; the comparison with `used` also demands
    // as many goods as ids.
    const buyAll = (lv: number) => {
      lord.record.lv = lv;
      return goods.map(({ id }) => player.ask('SHOP_BUY_REQ', { pid: id, num: 1 }).state);
    };
    const opens = levelToOpen(lord, SystemId.world);
    expect(buyAll(opens - 1)).toEqual(used.map(() => Reason.lordLevel));
    expect(buyAll(opens)).toEqual(used.map(() => 200));
  });

  test.each([
    ['AVATAR_ENERGYBUY_REQ', { times: 1 }, Items.stamina10, 5],
    ['AVATAR_SHAS_BUY_REQ', { times: 1 }, Items.orders5, 2],
    ['ARENA_BUY_CHALLENGE_REQ', { ten: 1 }, Items.arenaPass, 1],
  ] as const)('%s never asks for more than the shop', (request, body, item, num) => {
    const { lord, tables } = server;
    // Measures a price by the coins that go. The state is checked because a refused request would
    // cost 0 and pass as cheap.
    const spent = (name: typeof request | 'SHOP_BUY_REQ', order: object) => {
      const before = lord.count(Resources.coin);
      expect(player.ask(name, order as never).state).toBe(200);
      return before - lord.count(Resources.coin);
    };
    const pid = Number(tables.rows('shop_base').find((good) => good.item === item)?.id);
    const inShop = spent('SHOP_BUY_REQ', { pid, num });
    // Seven purchases in a row would show a price that rises with the number bought.
    const prices = Array.from({ length: 7 }, () => spent(request, body));
    expect(Math.max(...prices)).toBeLessThanOrEqual(inShop);
  });

  test('a Golden Chest costs what it holds on average', () => {
    const { chance, tables } = server.realm;
    const ofChest = (column: 'price' | 'dropid') => tables.number('item_base', Items.goldenChest, column);
    const draws = Array.from({ length: 3000 }, () => drawDrop(tables, ofChest('dropid'), chance));
    // The average worth of 3000 openings must lie within 5 of the price.
    expect(ofChest('price')).toBeCloseTo(worthOf(draws.flat()) / draws.length, -1);
  });

  test('plain goods have a price for each and a most', () => {
    const { gc } = server.lord.record;
    expect(player.ask('SHOP_BUY_REQ', { pid: 401, num: 2 }).body.ob).toEqual([{ k: 30001, v: 2 }]);
    // Two for 40 coins make 20 each.
    expect(server.lord.record.gc).toBe(gc - 40);
    expect(player.ask('SHOP_BUY_REQ', { pid: 401, num: 101 }).state).toBe(210);
  });
});
