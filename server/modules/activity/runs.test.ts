/*
 * Checks how event runs begin, end and follow each other, and what a lord keeps from one to the
 * next. Each test enters a prepared account, takes the lord from the server and moves the clock
 * instead of waiting. Runs are started by hand through `phases.start`, or come by themselves as
 * time passes. Leaving and entering again matters in many tests, since much is only settled when
 * the lord is back.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { deliver } from '../avatar/recharge.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { mailbox } from '../mail/mailbox.ts';
import type { AnyEvent } from './events.ts';
import { activityModules } from './modules.ts';
import { phases } from './phases.ts';
import { timeLimitRec3 } from './recruitEvents.ts';
import { productIn } from './stages.ts';
import { warOrder } from './warOrder.ts';

/**
 * In milliseconds, as the clock takes them. The times given to a run are in seconds.
 */
const hour = 3_600_000;
/**
 * Modules without an `event` part drop out of the list.
 */
const events = activityModules.flatMap((module) => ('event' in module ? (module as AnyEvent) : []));
/**
 * Permanent events are left out, as the tests that use this list start or end runs.
 */
const returning = events.filter(({ event }) => !event.isPermanent);
/**
 * Looks a name up by its id, and gives an empty text for an id that has none.
 */
const nameOf = (event = 0) => Object.entries(ActivityIds).find(([, id]) => id === event)?.[0] ?? '';

/** Events that tell what the lord has anyway: his palace, heroes, cakes and purchases. */
const ofHis = ['PALACE_UPG', 'HERO_TRAIN', 'SEVENDAY', 'MOONCAKEACT', 'FIRSTGIFT_ACT'];

test('a later run of an event begins with nothing, however long a lord has ruled', async () => {
  // Starts every returning event twice for one account, then collects what its second run shows.
  // The events of `ofHis` are started too, but are kept out of the result because they differ
  // between lords by nature.
  const beginAll = async (account: string) => {
    await Player.enter(server, account);
    const { lord } = server;
    return returning.flatMap((module) => {
      const name = nameOf(module.event.id);
      // The first run of some games brings a turn.
      for (let run = 1; run <= 2; run++) phases.start(lord, module.event.id);
      return ofHis.includes(name) ? [] : [[name, module.event.live?.(lord)]];
    });
  };
  // The new account is the measure: the older ones must show exactly the same.
  const newcomer = await beginAll('new');
  for (const account of ['mid', 'rich', 'poor']) expect(await beginAll(account)).toEqual(newcomer);
});

test('draws towards a promised guest count on in the next run, until he has come', async () => {
  const player = await Player.enter(server, 'mid');
  server.lord.record.gc = 20_000;
  // Makes so many ten-draws, then starts the next run and returns what that one shows. The count
  // is therefore what was carried over, not what the old run had reached.
  const draw = (tens: number) => {
    for (let ten = 0; ten < tens; ten++) player.ask('NEWDRAW_REQ', { isTen: true });
    phases.start(server.lord, ActivityIds.TIMELIMIT_RECRUIT3);
    return timeLimitRec3.event.live?.(server.lord);
  };
  // The calls run from left to right on one lord. 50 draws stay below the promised one and are
  // carried over; 50 + 20 reach it, so the next run starts at 0; then 10 are carried over again.
  expect([draw(5), draw(2), draw(1)]).toMatchObject([{ count: 50 }, { count: 0 }, { count: 10 }]);
});

test('an event that is over stays in the list for its ranking, and if it has something that comes by letter when it leaves', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  // Runs of 60 seconds are over after the hour that passes below, while a usual stay of one day is
  // not.
  for (const { event } of returning) phases.start(lord, event.id, { runs: 60 });
  deliver(lord, 1);
  // These gifts come by no letter.
  for (const gift of ['SHOOT_SIGN_REQ', 'MORRA_DAILY_REQ'] as const) player.ask(gift, {});
  player.leave();
  clock.advance(hour);
  const back = await Player.enter(server, 'new');
  const { list = [] } = back.ask('ACTIVITY_LOADOPERATE_REQ', {}).body;
  // In this list, `actState` 2 marks an event that is over but still stays.
  const listed = returning.filter(({ event }) => list.some(({ id, actState }) => id === event.id && actState === 2));
  const ranked = returning.filter(({ event }) => event.remains?.(lord));
  // Emptied so that only letters sent by the removals below are counted.
  lord.of(mailbox).mails = [];
  // This filter also removes the events, one after the other. The list and the ranked events must
  // be read before it.
  const sent = returning.filter(({ event }) => {
    phases.remove(lord, event.id);
    return lord.of(mailbox).mails.some(({ tid }) => tid === event.id);
  });
  // Sorted names without doubles, so that neither order nor an event found both by ranking and by
  // letter matters.
  const names = (modules: readonly AnyEvent[]) => [...new Set(modules.map(({ event }) => nameOf(event.id)))].sort();
  // Guards the comparison below: with two empty lists it would prove nothing.
  expect([ranked.length > 9, sent.length > 9]).toEqual([true, true]);
  expect(names(listed)).toEqual(names([...ranked, ...sent]));
});

test('days and minutes count only while an event runs and the lord is there', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  // The run lasts one hour but stays for three days, so it is still listed on the next day without
  // running.
  phases.start(lord, ActivityIds.NATIONAL_DAY_ACT, { runs: 3600, stays: 3 * 24 * 3600 });
  phases.start(lord, ActivityIds.UNION_ACT);
  clock.advance(10 * 60_000);
  player.leave();
  clock.advance(24 * hour);
  const back = await Player.enter(server, 'new');
  clock.advance(5 * 60_000);
  const { list = [] } = back.ask('ACTIVITY_LOADOPERATE_REQ', {}).body;
  // He was there on the first day of the run. When he returns a day later the hour is long over,
  // so the count stays at 1.
  expect(list.find(({ id }) => id === ActivityIds.NATIONAL_DAY_ACT)).toMatchObject({ d: 1 });
  // 10 minutes before he left and 5 after he came back make 15 * 60 = 900 seconds. The 24 hours
  // between them do not count.
  expect(list.find(({ id }) => id === ActivityIds.UNION_ACT)).toMatchObject({
    target: [{ now: 15 * 60 }, {}, {}, {}, {}],
  });
});

test('what begins while a lord is away has its first day when he comes, though others have fought the World Boss meanwhile', async () => {
  const first = await Player.enter(server, 'new');
  const { lord } = server;
  lord.record.lv = levelToOpen(server, SystemId.arena);
  server.realm.settle(lord);
  first.leave();
  // Between the first entry and the last lie 9 + 6 + 1 = 16 days, and he is there only at the
  // start, on the ninth and on the sixteenth.
  clock.advance(9 * 24 * hour);
  const player = await Player.enter(server, 'new');
  deliver(lord, 1);
  player.leave();
  clock.advance(6 * 24 * hour);
  // Settles the lord while he is away. This must not count as a day on which he was there.
  server.realm.settle(lord);
  clock.advance(24 * hour);
  const back = await Player.enter(server, 'new');
  const { list = [] } = back.ask('ACTIVITY_LOADOPERATE_REQ', {}).body;
  expect(list.find(({ id }) => id === ActivityIds.NATIONAL_DAY_ACT)).toMatchObject({ d: 1 });
  expect(lord.of(mailbox).mails.filter(({ fi = [] }) => fi[0] === 'Daily Top-Up')).toEqual([]);
});

test('the chests of a lord’s last day hold what the event of that day hides there, also if it has ended for him meanwhile', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  // The run ends after 24 hours, but the lord is settled only after 30, when the event is already
  // over for him.
  phases.start(lord, ActivityIds.MOONCAKEACT, { runs: 24 * 3600 });
  // Enough of each goal to earn the chests, which he leaves unopened.
  for (const goal of ['stamina', 'recruit', 'speedUp', 'arena', 'skill'] as const) lord.did(goal, 100);
  player.leave();
  clock.advance(30 * hour);
  server.realm.settle(lord);
  await Player.enter(server, 'mid');
  // Without such a letter the list is empty, and the check below fails instead of this line.
  const { att = [] } = lord.of(mailbox).mails.find(({ fi = [] }) => fi[0] === 'Daily Quests') ?? {};
  const { flour, lotus, honey, egg } = Festival;
  expect(att.some(({ k }) => k === flour || k === lotus || k === honey || k === egg)).toBe(true);
});

test.each([8, 42.5])(
  'what a lord’s army has done while he was away for %d days lifts his season pass',
  async (days) => {
    const player = await Player.enter(server, 'mid');
    const { lord } = server;
    phases.start(lord, ActivityIds.WARORDER);
    player.ask('ACTIVITY_LOADOPERATE_REQ', {});
    player.leave();
    // Done after he has left: the lord takes deeds without a player being connected.
    lord.did('rebels', 10);
    clock.advance(days * 24 * hour);
    await Player.enter(server, 'mid');
    expect(lord.of(warOrder)).toMatchObject({ level: 0, exp: 30 });
  },
);

test.each([
  ['SHOOT_SIGN_REQ', ActivityIds.ARCHERY_ACT],
  ['MORRA_DAILY_REQ', ActivityIds.MORRA_ACT],
] as const)('the daily box of %s that was left can be opened once when the game is over', async (request, event) => {
  // The run ends after 60 seconds and stays two days, so both the first claims and the one on the
  // next day fall into the time in which the game is over.
  const player = await Player.enter(server, 'mid');
  phases.start(server.lord, event, { runs: 60, stays: 48 * 3600 });
  clock.advance(60_000);
  const open = (by = player) => by.ask(request, {}).state;
  const states = [open(), open()];
  player.leave();
  clock.advance(24 * hour);
  // A new day fills the box again only while the game runs. The third answer proves it, since he
  // enters anew after 24 hours.
  expect([...states, open(await Player.enter(server, 'mid'))]).toEqual([
    200,
    Reason.alreadyClaimed,
    Reason.alreadyClaimed,
  ]);
});

test('who has made his first purchase is not offered its gift again', async () => {
  await Player.enter(server, 'new');
  const { lord } = server;
  // Each call starts a new run, so the second answer shows that the purchase is remembered beyond
  // the run in which it was made.
  const isOffered = () => {
    phases.start(lord, ActivityIds.FIRSTGIFT_ACT);
    const { event } = events.find(({ event }) => event.id === ActivityIds.FIRSTGIFT_ACT) ?? {};
    return event?.live?.(lord);
  };
  // The entries are worked out in order: offered, bought, asked again. The middle one is undefined
  // because `deliver` returns nothing.
  expect([isOffered(), deliver(lord, 4), isOffered()]).toEqual([{ buy: 0 }, undefined, { buy: 1 }]);
});

/** A first run of seven days, a day in which it stays, and seven without it. */
const edge = 7 * 24 * 3600;
// The cycle is 7 + 1 + 7 = 15 days. Day 10 thus falls into the time away, and two runs plus 25
// hours is one hour into the next run.
test.each([
  ['in the last second of the run', edge - 1],
  ['in the first second after it', edge],
  ['between two runs', 10 * 24 * 3600],
  ['in the next run', 2 * edge + 25 * 3600],
])('the first gold pack brings its gift once: %s', async (_, seconds) => {
  // This first visit starts the run from which the seconds are counted.
  (await Player.enter(server, 'new')).leave();
  clock.advance(1000 * seconds);
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  /** How many of the gift's tokens come with it, and how many the player is told of. */
  const pay = async (product: number, money: number) => {
    // Both are noted before the payment, so that only what it adds is returned.
    const [had, told] = [lord.count(Items.grandRecruitToken), player.pushes('AVATAR_RECHARGE_PUSH').length];
    player.ask('AVATAR_GET_RECHGOLD_REQ', { pid: product });
    const order = { productId: product, acc: 'new', serid: server.realm.server.id, money, scur: 'USD' };
    await Player.http(server, '/action/pay/createOrder', order);
    clock.advance(10);
    const things = player.pushes('AVATAR_RECHARGE_PUSH').slice(told);
    const shown = things.flatMap(({ o }) => o.filter(({ k }) => k === Items.grandRecruitToken).map(({ v }) => v));
    return [lord.count(Items.grandRecruitToken) - had, shown];
  };
  // Offers 1 for the product that goes for 600 below. It must bring neither tokens nor a push, and
  // must not use up the gift.
  const refused = await pay(1, 1);
  // The first payment in full brings 5 tokens and tells of them once. The same pack again, or
  // another one, brings none.
  expect([refused, await pay(1, 600), await pay(1, 600), await pay(2, 3000)]).toEqual([
    [0, []],
    [5, [5]],
    [0, []],
    [0, []],
  ]);
});

test('who has topped up long ago, or buys anything but gold, gets no gift for a first gold pack', async () => {
  const tokens = async (account: string, product: number) => {
    await Player.enter(server, account);
    const had = server.lord.count(Items.grandRecruitToken);
    deliver(server.lord, product);
    return server.lord.count(Items.grandRecruitToken) - had;
  };
  const card = server.tables.rows('activity_monthcard')[0]?.pid;
  // The order matters for the new account: the card comes first and brings nothing, and the gold
  // pack after it still brings the 5 tokens.
  expect([await tokens('rich', 1), await tokens('new', productIn(card)), await tokens('new', 1)]).toEqual([0, 0, 5]);
});

test('sales for gear come once their lord can use it', async () => {
  const player = await Player.enter(server, 'first');
  const has = () =>
    !!player.ask('ACTIVITY_LOADOPERATE_REQ', {}).body.list?.some(({ id }) => id === ActivityIds.FOSTER_ACT);
  const before = has();
  // Written straight into the record, to reach the needed level without playing up to it.
  server.lord.record.lv = levelToOpen(server, SystemId.books);
  player.ask('DAYPAY_REQ', { id: 1 });
  expect([before, has()]).toEqual([false, true]);
});
