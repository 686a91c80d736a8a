import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MessageBody, Reward } from '#framework/net/Messages.ts';
import { BoxState } from '#modules/activity/coinTreasure/messages.ts';
import { AwardsType } from '#modules/activity/warOrder/WarOrderConst.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { findAnew } from '#tests/support/deeds/places.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { seeNewDay } from '#tests/support/seeNewDay.ts';
import { startOfDay } from '../../core/days.ts';
import type { RequestName } from '../../core/GameModule.ts';
import { Reason } from '../../core/refuse.ts';
import { deliver } from '../avatar/recharge.ts';
import { build } from '../build/build.ts';
import { city } from '../build/city.ts';
import { mailbox } from '../mail/mailbox.ts';
import { leagueHornour, leagueStrength, unionAct } from './allianceContests.ts';
import { archeryAct } from './archeryAct.ts';
import { armyExploreAct } from './armyExploreAct.ts';
import { battleRank } from './battleRank.ts';
import { campBattle } from './campBattle.ts';
import { coinTreasure } from './coinTreasure.ts';
import { consumeRebate } from './consumeRebate.ts';
import { dayPay } from './dayPay.ts';
import { eliminateGame } from './eliminateGame.ts';
import { type AnyEvent, doneSince } from './events.ts';
import { featAct } from './featAct.ts';
import { gatherAct } from './gatherAct.ts';
import { getTreasureAct } from './getTreasureAct.ts';
import { heroTrain, limitDelivery, palaceUpg, sevenDay } from './goalLists.ts';
import { dongZhuo } from './hunts/dongZhuo.ts';
import { nanman } from './hunts/nanman.ts';
import { zhangJiao } from './hunts/zhangJiao.ts';
import { moonCakeAct } from './moonCakeAct.ts';
import { morraAct } from './morraAct.ts';
import { nationalDayAct } from './nationalDayAct.ts';
import { phases } from './phases.ts';
import { rebateAct } from './rebateAct.ts';
import { rechargeRebate } from './rechargeRebate.ts';
import { rechargeSign } from './rechargeSign.ts';
import { redBag } from './redBag.ts';
import { shareAct } from './shareAct.ts';
import { consumeSlot, richSlot } from './slots.ts';
import { productIn, rewardsOf } from './stages.ts';
import { strengthRank } from './strengthRank.ts';
import { totalRecharge } from './totalRecharge.ts';
import { travelCountry } from './travelCountry.ts';
import { warOrder } from './warOrder.ts';
import { consumeRotate, rechargeRotate } from './wheels.ts';

type Row = {
  [Name in RequestName]: readonly [event: AnyEvent, state: object, request: Name, body: MessageBody<Name>];
}[RequestName];

const { wood } = Resources;
/** All goals but one are claimed: ids and levels, and the round amounts above them. */
const goals = Array.from({ length: 5400 }, (_, at) => (at > 5000 ? 500 * (at - 5000) : at));
const but = (goal: number) => goals.filter((each) => each !== goal);
const first = { end: { score: 0, place: 1 } };

const gathered = (score: number, place: number) =>
  Object.fromEntries([3, 4, 5, 6, 7].map((id) => [id, id === wood ? { score, place } : { score: 0, place: 0 }]));

const rows: readonly Row[] = [
  // ---- paid for ----
  [redBag, { opened: but(600) }, 'REDPACKET_REWARD_REQ', { target: '600' }],
  [totalRecharge, { claimed: but(600) }, 'ADDRECHARGE_GETREWARD_REQ', { target: 600 }],
  [rechargeSign, { claimed: but(2) }, 'RECHARGESIGN_REWARD_REQ', { day: 2 }],
  [rechargeRebate, { topUps: [3000] }, 'RECHARGERETURNACT_GETAWARD_REQ', { targe: 2 }],
  [dayPay, { claimed: but(600) }, 'DAYPAY_REQ', { id: 600 }],
  [consumeRebate, { earlier: 200 }, 'CONSUMERETURNACT_GETAWARD_REQ', { consume: 200 }],
  [rebateAct, { ready: { 2: 1 } }, 'REBATEACT_GETREBATE_REQ', { tid: 2 }],
  [coinTreasure, { boxes: [{ day: 3, coin: 50, state: BoxState.waiting, ready: 1 }] }, 'GOLDCOIN_REQ', { day: 3 }],
  [warOrder, { ls: but(12) }, 'WARORDER_REQ', { lv: 12, type: AwardsType.Base }],
  [warOrder, { ls: but(0).concat(0), us: but(9), type: 1 }, 'WARORDER_REQ', { lv: 9, type: AwardsType.lv }],

  // ---- won ----
  [strengthRank, { claimed: but(2800), hasPrize: true }, 'SCORERANK_TARGETAWARD_REQ', { target: 2800 }],
  [strengthRank, { claimed: but(-1), ...first }, 'SCORERANK_RANKAWARD_REQ', {}],
  [featAct, { claimed: but(500), hasPrize: true, end: { score: 500, place: 0 } }, 'MILITARY_STAGE_REQ', { num: 500 }],
  [featAct, { claimed: but(-1), ...first }, 'MILITARY_RANK_REQ', {}],
  [battleRank, first, 'DRAGON_RANK_REQ', {}],
  [gatherAct, { end: gathered(200_000, 0) }, 'GATHER_STAGE_REQ', { type: wood, num: 200_000 }],
  [gatherAct, { end: gathered(0, 1) }, 'GATHER_RANK_REQ', { type: wood }],
  [leagueHornour, first, 'UNIONGLORY_REQ', {}],
  [leagueStrength, first, 'UNIONSTRENGTH_REQ', {}],
  [unionAct, { ...first, claimed: [2, 3, 4, 5], since: -1800, hasPrize: true }, 'UNION_ACT_REQ', { id: 1 }],
  [unionAct, { ...first, claimed: but(0) }, 'UNION_ACT_RANK_REQ', {}],
  [heroTrain, { claimed: but(3001) }, 'TRAINHERO_GETREWARD_REQ', { taskId: 3001 }],
  [palaceUpg, { claimed: but(3) }, 'PALACEUP_GETREWARD_REQ', { target: 3 }],
  [sevenDay, { claimed: but(4110), hasChest: true }, 'SEVENDAY_BOSS_GET_AWARD_REQ', { taskId: 4110 }],
  [sevenDay, { claimed: but(0) }, 'SEVENDAY_BOSS_GET_BOX_REQ', {}],
  [travelCountry, { counts: { 1: 10 } }, 'TRAVEL_TARGET_REQ', { id: '1' }],
  [eliminateGame, { done: { 3: 30 } }, 'ELIMINATE_TARGET_REQ', { id: 5 }],
  [archeryAct, { given: 5, used: 5 }, 'SHOOT_COUNT_REQ', { count: '5' }],
  [morraAct, { given: 0, points: 20 }, 'MORRA_POINT_REQ', { p: 20 }],
  [getTreasureAct, { given: 5, used: 5 }, 'CHESTACT_GETAWARD_REQ', { itergral: 5 }],
  [armyExploreAct, { place: 1 }, 'EXPLOREACT_GETAWARD_REQ', {}],
  [nationalDayAct, { taken: [1, 2] }, 'PLACARD_DAY_GIFT_REQ', { d: 3 }],
  [campBattle, { vanguards: 5, hasPrize: true }, 'CAMPCONFRONTATIONACT_MISSION_GET_REQ', { tid: 1 }],
  [campBattle, first, 'CAMPCONFRONTATIONACT_PERSONRANK_AWARD_REQ', {}],
  [dongZhuo, { kills: 5 }, 'DONGZHUO_KILL_REWARD_REQ', { id: 1 }],
  [zhangJiao, { kills: 5 }, 'ZHANGJIAO_SCARVES_REWARD_REQ', { id: 1 }],
  [nanman, { kills: 5, taken: [1, 1] }, 'TRIBES_MISSION_FINISH_REQ', { tid: 1 }],
  [nanman, { places: [1, 1], taken: [0, 1] }, 'TRIBES_GET_RANK_REQ', {}],
  [shareAct, { today: 1 }, 'SHARE_GETEVERYDAYREWARD_REQ', { tar: 1 }],
  [shareAct, { total: 1 }, 'SHARE_GETACCUMULATEREWARD_REQ', { id: 1 }],
  [
    shareAct,
    { friends: [{ acc: 'ada', n: 'Ada', img: '', since: 0, has: [10, 20, 30], sent: 3 }] },
    'SHARE_INVITE_SUC_REWARD_REQ',
    { acc: 'ada', lv: 5 },
  ],
  [shareAct, { red: [{ id: 7, img: '', n: 'Ada', m: 15 }] }, 'SHARE_TAKE_RED_REQ', { uid: 7 }],
  [
    moonCakeAct,
    { received: [{ uuid: 7, cakeId: Festival.riceCake, num: 2, give: 1, get: false }] },
    'CAKE_RECEIVE_REQ',
    { uid: 7 },
  ],
];

test.each(rows.map((row) => [row[0].event.id, ...row] as const))(
  'what is unclaimed when event %i leaves comes by letter, once',
  async (_, module, state, request, body) => {
    const { event } = module;
    const enter = async (account: string) => {
      const player = await Player.enter(server, account);
      player.ask('LEAGUE_QUICK_JOIN_REQ', {});
      const { lord } = server;
      findAnew(lord, event.id);
      phases.end(lord, event.id);
      Object.assign(lord.of(module), structuredClone(state));
      return { player, lord };
    };
    const [claims, forgets] = [await enter('mid1'), await enter('mid2')];
    Object.assign(server.realm, { chance: () => 0 });
    const reply = claims.player.ask(request, body as never);
    const { ob, o = ob, reward = o } = reply.body as Record<string, Reward[]>;
    expect(reply.state).toBe(200);
    const letters = ({ lord }: typeof claims) => {
      for (let times = 0; times < 2; times++) phases.remove(lord, event.id);
      return lord.of(mailbox).mails.flatMap(({ tid, att }) => (tid === event.id ? [att] : []));
    };
    expect([letters(forgets), letters(claims)]).toEqual([[reward], []]);
    expect(server.tables.text('mail_activity', event.id, 'title')).not.toBe('');
  },
);

const day = 86_400;
const lettersOf = (player: Player, id: number) =>
  (player.ask('MAIL_LOAD_REQ', { count: 0 }).body.m ?? []).filter(({ tid }) => tid === id);
/** Pays six for gold. */
const topUp = () => deliver(server.lord, 1);

test('who was away for weeks finds the letters of the events that have left, dated then', async () => {
  const player = await Player.enter(server, 'new');
  topUp();
  const leaves = clock.date() + 8000 * day;
  player.leave();
  clock.advance(36_000 * day);
  const back = await Player.enter(server, 'new');
  const [letter, ...others] = lettersOf(back, ActivityIds.RED_PACKET);
  expect([letter?.st, others]).toEqual([leaves, []]);
  const { ob } = back.ask('MAIL_ATTACHE_OBTAIN_REQ', { mid: letter?.id ?? 0 }).body;
  expect(ob).toEqual(letter?.att);
  back.leave();
  clock.advance(7000 * day);
  expect(lettersOf(await Player.enter(server, 'new'), ActivityIds.RED_PACKET)).toHaveLength(1);
});

test('what a top-up brings on the day alone comes by letter at midnight', async () => {
  const player = await Player.enter(server, 'new');
  topUp();
  const midnight = 1000 * startOfDay(server.lord.day + 1);
  player.leave();
  clock.advance(3000 * day);
  const back = await Player.enter(server, 'new');
  const goals = rewardsOf('2:70;30001:2;31401:12');
  expect(lettersOf(back, 11)).toMatchObject([{ fi: ['Daily Top-Up'], st: midnight, att: goals }]);
  expect(back.ask('DAYPAY_REQ', { id: 600 }).state).toBe(Reason.notReached);
});

test('turns that were paid for or earned can still be played when their game is over, and win by letter when it leaves', async () => {
  const player = await Player.enter(server, 'poor');
  const { lord } = server;
  const games = [richSlot, consumeSlot, rechargeRotate, consumeRotate, archeryAct, morraAct, getTreasureAct];
  for (const { event } of games) findAnew(lord, event.id);
  for (let times = 0; times < 2; times++) topUp();
  lord.gain([[Resources.gold, 200]]);
  lord.pay([[Resources.gold, 200]]);
  lord.did('quests', 4);
  for (const { event } of games) phases.end(lord, event.id);
  const plays = [
    player.ask('RICHSLOT_REQ', { type: 1 }),
    player.ask('CONSUMESLOT_REQ', { type: 1 }),
    player.ask('RECHARGE_ROTATE_REQ', { times: 1 }),
    player.ask('CONSUMEROTATEACT_LOTTERY_REQ', { count: 1 }),
    player.ask('SHOOT_REQ', { type: 1 }),
    player.ask('MORRA_GAME_REQ', { g: 1 }),
    player.ask('CHESTACT_MERRO_REQ', { cost: 1 }),
  ];
  expect(plays.map(({ state }) => state)).toEqual(games.map(() => 200));
  const letters = () => games.map(({ event }) => lettersOf(player, event.id).map(({ att = [] }) => att.length));
  expect(letters()).toEqual(games.map(() => []));
  for (const { event } of [...games, ...games]) phases.remove(lord, event.id);
  expect(letters().map((att) => att.length)).toEqual(games.map(() => 1));
  expect(games.map(({ event }) => server.tables.text('mail_activity', event.id, 'title'))).not.toContain('');
});

test('deeds and daily quests count in an event that is over until it leaves, but not for the chest of the seven days', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  const games = [archeryAct, morraAct, getTreasureAct];
  const all = [sevenDay, heroTrain, limitDelivery, ...games];
  for (const { event } of all) findAnew(lord, event.id);
  for (const { event } of all) phases.end(lord, event.id);
  const told = () => all.map(({ event }) => event.live?.(lord) as Record<string, unknown>);
  const before = told();
  lord.did('recruit', 200);
  lord.did('quests', 10);
  const after = told();
  expect(after.map((news, at) => JSON.stringify(news) !== JSON.stringify(before[at]))).toEqual(all.map(() => true));
  expect(after[0]?.bn).toBe(before[0]?.bn);
  for (const { event } of all) phases.remove(lord, event.id);
  expect(all.map(({ event }) => lettersOf(player, event.id).length)).toEqual(all.map(() => 1));
});

test('a place in the Journey is rewarded by letter', async () => {
  const player = await Player.enter(server, 'rich');
  server.lord.of(travelCountry).counts[3] = 10 ** 6;
  phases.end(server.lord, ActivityIds.TRAVEL_COUNTRY);
  expect(lettersOf(player, 10_000 + ActivityIds.TRAVEL_COUNTRY)).toMatchObject([{ fi: ['1'] }]);
});

test('a building that ends while its lord is away counts for the event that ends after it', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  lord.record.lv = 60;
  for (const building of lord.of(city).buildings.values()) building.lv = 14;
  phases.start(lord, ActivityIds.PALACE_UPG, { runs: 3600, stays: 3600 });
  expect(player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: Buildings.palace, t: 1 }).state).toBe(200);
  for (const work of lord.of(build).works) work.until = lord.now + 600;
  player.leave();
  clock.advance(24 * 3_600_000);
  expect(lettersOf(await Player.enter(server, 'mid'), ActivityIds.PALACE_UPG)).toHaveLength(1);
  expect(Math.max(...lord.of(palaceUpg).claimed)).toBe(15);
});

test('a payment counts for the events in which it was ordered, however late it is confirmed, and for no others', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  const { event } = totalRecharge;
  const order = () => player.ask('AVATAR_GET_RECHGOLD_REQ', { pid: 1 });
  const pay = () =>
    Player.http(server, '/action/pay/createOrder', {
      productId: 1,
      acc: 'new',
      serid: server.realm.server.id,
      money: 600,
      scur: 'USD',
    });
  const paid = () => doneSince(lord, totalRecharge, 'topUp');
  findAnew(lord, event.id);
  clock.advance(1000);
  order();
  clock.advance(1000);
  phases.end(lord, event.id);
  clock.advance(2000);
  expect(await pay()).toMatchObject({ s: 0 });
  clock.advance(10);
  expect(paid()).toBe(600);

  phases.remove(lord, event.id);
  const before = lettersOf(player, event.id).length;
  order();
  clock.advance(2000);
  phases.start(lord, event.id);
  clock.advance(1000);
  await pay();
  clock.advance(10);
  expect([before, paid()]).toEqual([1, 0]);
});

test('a payment counts for the day on which it was ordered, and what it brings for one that is over comes by letter', async () => {
  let player = await Player.enter(server, 'new');
  const { lord } = server;
  const ordered = lord.now;
  player = await seeNewDay(server, player);
  const claims = () => [
    player.ask('DAYPAY_REQ', { id: 600 }).state,
    player.ask('RECHARGESIGN_REWARD_REQ', { day: 2 }).state,
  ];
  for (let times = 0; times < 2; times++) deliver(lord, 1, ordered);
  expect(lettersOf(player, 11)).toMatchObject([{ fi: ['Daily Top-Up'], att: rewardsOf('2:70;30001:2;31401:12') }]);
  expect(claims()).toEqual([Reason.notReached, Reason.notReached]);
  topUp();
  expect(claims()).toEqual([200, 200]);
  // The same pack is sold each day.
  const pid = productIn(lord.tables.row('activity_daygift', 2)?.pid);
  deliver(lord, pid, ordered);
  expect(player.ask('AVATAR_GET_RECHGOLD_REQ', { pid }).state).toBe(200);
});

test('who has ordered while an event was still there gets its rewards by letter, if it has left before the payment is confirmed', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  const short = { runs: 100, stays: 100 };
  // The first run of the Archery brings a shot.
  phases.start(lord, archeryAct.event.id);
  for (const { event } of [dayPay, totalRecharge, warOrder, archeryAct, palaceUpg]) phases.start(lord, event.id, short);
  lord.of(warOrder).level = 2;
  clock.advance(10_000);
  const sold = lord.now;
  clock.advance(100_000);
  // The season is over, and the pass still on sale.
  const pass = productIn(lord.tables.rows('warorder_up')[0]?.recharge);
  const passSold = lord.now;
  clock.advance(100_000);
  player.ask('DAYPAY_REQ', { id: 1 });
  // Of after the Archery and the Palace Goals: no payment brings them back.
  lord.did('quests', 3);
  for (const building of lord.of(city).buildings.values()) building.lv = 20;
  let known = [0, 0, 0];
  /** In whose letters more lies than before. */
  const bringsMore = () => {
    const before = known;
    known = [dayPay, totalRecharge, warOrder].map(({ event }) =>
      lettersOf(player, event.id).reduce((sum, { att = [] }) => att.reduce((all, { v }) => all + v, sum), 0),
    );
    return known.map((things, at) => things > before[at]);
  };
  const season = bringsMore();
  deliver(lord, 1, sold);
  const paid = bringsMore();
  deliver(lord, pass, passSold);
  expect([season, paid, bringsMore()]).toEqual([
    [false, false, true],
    [true, true, false],
    [false, false, true],
  ]);
  expect(lord.of(warOrder).us).toEqual([0, 1, 2]);
  expect([archeryAct, palaceUpg].flatMap(({ event }) => lettersOf(player, event.id))).toEqual([]);
});
