/*
 * Plays the selling events through a test player and moves the clock by hand, so that offers, runs
 * and letters come up without waiting. The first three tests change the lord's record, palace or
 * hero directly, then let the server settle, log in or start a run, and read the outcome from
 * pushes and mails. The last two only do sums: they hold the prices of packs and season passes
 * against what `worthOf` makes of their contents.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { HeroLimitBuyActBody } from '#modules/activity/heroLimitBuy/messages.ts';
import { coinsPerGold, goldPerMoney } from '#resource/tables/src/economy.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { worthOf } from '#resource/tables/src/tables/offers/gifts.ts';
import { Products } from '#resource/tables/src/tables/offers/products.ts';
import { server } from '#tests/support/freshServer.ts';
import { lend } from '#tests/support/lend.ts';
import { Player } from '#tests/support/Player.ts';
import { city } from '../build/city.ts';
import { allHeroes } from '../hero/heroes.ts';
import { mailbox } from '../mail/mailbox.ts';
import { phases } from './phases.ts';
import { supplies, tactics } from './timedOffers.ts';

test('who began with the first chapter is offered packs from the second day on, also if he looks by once a day', async () => {
  /** The packs with heroes that he finds, and what comes up in a quarter of an hour. */
  const visit = async () => {
    const player = await Player.enter(server, 'ada');
    lend(server.lord.realm, { sells: true });
    player.ask('AVATAR_LOAD_REQ', {});
    const { list = [] } = player.ask('ACTIVITY_LOADOPERATE_REQ', {}).body;
    const heroes = list.flatMap((event) => ('open' in event ? (event.open as unknown[]) : []));
    // Longer than the minute after which `lookBy` makes an offer, but shorter than the three hours
    // that an unbought one keeps its place, so a visit can show one offer at most.
    clock.advance(15 * 60_000);
    const offered = player.pushes('ACTIVITY_EFFECT_PUSH').map(({ id }) => id);
    player.leave();
    // Together with the quarter of an hour this makes 24 hours, so each visit falls on the next
    // day at the same time.
    clock.advance((24 * 60 - 15) * 60_000);
    return { heroes: heroes.length, offered };
  };
  const days = [await visit(), await visit()];
  expect(days).toEqual([
    { heroes: 0, offered: [] },
    { heroes: 5, offered: [] },
  ]);
  // Six visits bring three offers: a login that advertises the first top-up holds back all others
  // for three hours, and the login after it leaves the place to a pack. He buys nothing, so the
  // two take turns.
  for (let day = 2; day < 8; day++) {
    // For his level there was no pack before.
    if (day === 5) server.lord.record.lv = 10;
    days.push(await visit());
  }
  expect(days.flatMap(({ offered }) => offered)).toEqual([ActivityIds.TACTICS, ActivityIds.SUPPLY, ActivityIds.Lup]);
});

test('who has topped up and raises his Palace before he claims gets all that he was promised, by letter', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const palace = lord.of(city).buildings.get(Buildings.palace);
  lord.record.r = 600;
  // `settle` comes before each raise, so it sees the palace as it was at first, then at 14, then
  // at 15; level 16 is set last and isn't settled here.
  for (const lv of [14, 15, 16]) {
    lord.realm.settle(lord);
    Object.assign(palace ?? {}, { lv });
  }
  const letters = lord.of(mailbox).mails.filter(({ fi }) => fi?.[0] === 'First Top-Up');
  // One letter only, though he was settled three times: a second one would add an entry to this
  // list.
  expect(letters.map(({ att }) => att?.find(({ k }) => k === Resources.coin)?.v)).toEqual([300]);
  // The client has a dot for it until it hears that it is claimed.
  expect(player.pushes('ACTIVITY_REFRESH_PUSH')).toContainEqual({ id: ActivityIds.FIRST_CHARGE, aw: [1] });
});

test('each run has the next hero packs, and none for a hero whom shards can’t raise any more', async () => {
  const player = await Player.enter(server, 'mid');
  const xuChu = allHeroes(server.lord).find(({ id }) => id === heroId('xuChu'));
  Object.assign(xuChu ?? {}, { star: 10, soulStar: 10 });
  for (let run = 0; run < 8; run++) {
    clock.advance(1000);
    for (const event of [ActivityIds.HEROLIMITBUY_ACT, ActivityIds.PAYFRAMENT]) phases.start(server.lord, event);
  }
  const runs = player.pushes('ACTIVITY_START_PUSH') as HeroLimitBuyActBody[];
  // Both events and all eight runs go into one set, so a pack that is shown again counts once.
  // Pack 101 is the one that falls away from the 24.
  const packs = new Set(runs.flatMap(({ open = [] }) => open.map(({ k }) => k)));
  // There are 24.
  expect([packs.size, packs.has(101)]).toEqual([23, false]);
});

test.each([supplies, tactics])(
  'a pack names what its things cost singly, and costs as much less as it says: %j',
  (pack) => {
    const [{ k: kind, v: worth }] = pack.orgPrice;
    const coins = worthOf(pack.reward.map(({ k, v }) => [k, v]));
    expect(worth).toBe(Math.round(kind === Resources.gold ? coins / coinsPerGold : coins));
    // `discount` is in tenths of the price: a pack worth 500 with a discount of 3 has to cost 150.
    expect(pack.disPrice).toEqual([{ k: kind, v: (worth * pack.discount) / 10 }]);
  },
);

test('the Grand Season Pass costs no more than the plain one and its 15 levels in the shop', () => {
  const { tables } = server;
  const [plain = 0, grand = 0] = [Products.seasonPass, Products.grandSeasonPass].map((product) =>
    tables.number('recharge_base', product, 'extendmoney'),
  );
  // In packs of five and of ten.
  const levels = [2, 3].flatMap((pack) => tables.pairs('warorder_shop', pack, 'cost'));
  // Brings the worth of the levels from coins to gold and then to money, the unit of
  // `extendmoney`.
  expect(grand - plain).toBeLessThanOrEqual(worthOf(levels) / coinsPerGold / goldPerMoney);
});
