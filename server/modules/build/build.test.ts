/*
 * Plays the building, training, healing, study and decoration requests against a server with a
 * clock that the tests move by hand. A `Player` enters with an account whose name picks the
 * starting situation, asks, and reads the pushes; `server.lord` then gives the state behind it,
 * which many tests change directly to reach a case quickly. The clock counts in milliseconds while
 * the game counts in seconds, hence the factor `second`. Several tests let the lord leave and
 * return, since time must have the same effect whether he is there or away.
 */
import { describe, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Attributes } from '#resource/tables/src/ids/attributes.ts';
import { Buffs, Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { bonus } from '../avatar/buff.ts';
import { wall } from '../city/wall.ts';
import { featherHall } from '../equip/featherHall.ts';
import { visits } from '../world/visitors.ts';
import { build } from './build.ts';
import { city, outputOf, reformOf, roomsOf } from './city.ts';

const second = 1000;
const [palace, barracks, infirmary, farm] = [1, 4, 9, 1001];

describe('buildings', () => {
  test('a new lord builds, and the building stands when its time is up', async () => {
    const player = await Player.enter(server, 'ada');
    const load = player.ask('BUILD_LOAD_REQ').body;
    expect(load.uls).toEqual(expect.arrayContaining([palace, barracks, farm]));
    expect(load).toMatchObject({ bqs: [], hTime: 0, bds: [{ id: 100, t: -1 }], uid: 100 });
    const begun = player.ask('BUILD_BUILDBEGIN_REQ', { tid: barracks, loc: barracks, t: 1 });
    expect(begun.body.bqs).toMatchObject([{ loc: barracks, tid: barracks, ft: 5, qid: 1, t: 1 }]);
    // The only builder is at the barracks, so a fitting plot elsewhere is refused as well.
    expect(player.ask('BUILD_BUILDBEGIN_REQ', { tid: 13, loc: farm, t: 1 }).state).toBe(240);
    const finish = () => player.ask('BUILD_QUEUEFINISH_REQ', { queueId: 1 }).state;
    // The same request gives three answers: 274 while the work runs, 200 once when it is over, and
    // 314 afterwards, because telling of the building removes the work from the list.
    expect(finish()).toBe(274);
    // Exactly the building time is enough, as a work ends when its end is no later than now.
    clock.advance(5 * second);
    expect(finish()).toBe(200);
    expect(player.pushes('BUILD_CHANGE_PUSH')).toMatchObject([{ bv: { loc: barracks, lv: 1, tqs: [] }, bqs: [] }]);
    expect(finish()).toBe(314);
  });

  test('refuses what the table asks for', async () => {
    const player = await Player.enter(server, 'ada');
    const build = (tid: number, loc: number) => player.ask('BUILD_BUILDBEGIN_REQ', { tid, loc, t: 1 }).state;
    // Not open yet, another kind of plot, taken.
    expect([build(9, 9), build(10, farm), build(1, palace)]).toEqual([202, 205, 242]);
    expect(player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: 3, t: 1 }).state).toBe(208);
    // Level 0 makes even the palace fail its conditions, with another reason than the building
    // before it.
    server.lord.record.lv = 0;
    expect(player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: palace, t: 1 }).state).toBe(206);
    expect(player.ask('BUILD_REQUEST_HELP_REQ', { queueId: 1 }).state).toBe(270);
  });

  test('a contract for the second builder brings its coins where the VIP level has him already', async () => {
    const player = await Player.enter(server, 'mid');
    // This lord has the second builder through his VIP level, so the contract is used up and its
    // worth is paid out in coins instead of days of hire.
    server.lord.gain([[Items.secondBuilder, 1]]);
    const { gc } = server.lord.record;
    expect(player.ask('BUILD_BUYQUEUE_REQ', { buyType: 2 }).body).toEqual({ ob: [{ k: Resources.coin, v: 200 }] });
    expect([server.lord.record.gc - gc, server.lord.count(Items.secondBuilder)]).toEqual([200, 0]);
  });

  test('the second builder is rented; speed-ups and coins end a work', async () => {
    const player = await Player.enter(server, 'mid');
    // Without a VIP level the second builder is there only while he is hired, which makes the
    // refusal below possible.
    server.lord.record.v = 0;
    server.lord.gain([
      [30222, 1],
      [30212, 2],
      [4, 9_000_000],
      [5, 9_000_000],
      [6, 9_000_000],
    ]);
    const upgrade = (loc: number) => player.ask('BUILD_UPGRADEBEGIN_REQ', { loc, t: 1 });
    const { buildings } = server.lord.of(city);
    buildings.set(palace, { tid: palace, loc: palace, lv: 14, rl: 0 });
    // The first upgrade takes builder 1, and the second finds nobody free.
    expect([upgrade(3).state, upgrade(4).state]).toEqual([200, 240]);
    expect(player.ask('BUILD_BUYQUEUE_REQ', { buyType: 1 }).body).toEqual({ hTime: 48 * 3600 });
    // The second work is entry 1 of the list and belongs to builder 2, which is why `speedUp`
    // names queue 2.
    const { bqs = [] } = upgrade(4).body;
    const speedUp = (t: 1 | 2 | 3 | 4, itemId?: number, num?: number) =>
      player.ask('BUILD_ACCELERATE_REQ', { queueId: 2, t, itemId, num });
    // This item does not speed up buildings, so it is refused although he owns it.
    expect(speedUp(3, 30222, 1).state).toBe(205);
    // Two items take off 600 seconds, 300 each. The goals below count the same use as 2 items and
    // 10 minutes.
    expect(speedUp(3, 30212, 2).body.bqVo?.ft).toBe((bqs[1]?.ft ?? 0) - 600);
    expect((['speedUp', 'speedUpMinutes'] as const).map((goal) => server.lord.deeds.count(goal, 0))).toEqual([2, 10]);
    // The free shortening works once per work. The 203 after it also shows that the work is still
    // going on, since an ended one would give 314.
    expect(speedUp(1).body.bqVo).toMatchObject({ isF: 1 });
    expect(speedUp(1).state).toBe(203);
    // The reply still describes the work with no time left; the building at its new level comes in
    // the push, without a further request.
    expect(speedUp(2).body.bqVo?.ft).toBe(0);
    expect(player.pushes('BUILD_CHANGE_PUSH')).toMatchObject([{ bv: { loc: 4, lv: 13 } }]);
  });

  test('the hire of the second builder lasts until his work is done, so that the own one can be used', async () => {
    const player = await Player.enter(server, 'mid');
    const { lord } = server;
    lord.gain([3, 4, 5, 6, 7].map((id) => [id, 9_000_000]));
    lord.of(city).buildings.set(palace, { tid: palace, loc: palace, lv: 14, rl: 0 });
    const upgrade = (loc: number) => player.ask('BUILD_UPGRADEBEGIN_REQ', { loc, t: 1 });
    lord.record.v = 0;
    player.ask('BUILD_BUYQUEUE_REQ', { buyType: 1 });
    expect([upgrade(3).state, upgrade(4).state]).toEqual([200, 200]);
    const [own, hired] = lord.of(build).works;
    if (!own || !hired) return expect.unreachable();
    // The own builder ends after 5 seconds and the hired one after an hour, while the paid time
    // runs out after 1 second. Ten seconds later only the unfinished work keeps the hire alive.
    Object.assign(own, { until: lord.now + 5 });
    Object.assign(hired, { until: lord.now + 3600 });
    lord.of(build).rented = lord.now + 1;
    clock.advance(10 * second);
    player.ask('BUILD_QUEUEFINISH_REQ', { queueId: 1 });
    // Builder 1 is free again and takes this work. The hire shows 3600 - 10 = 3590 seconds, the
    // rest of the hired builder's work.
    expect(upgrade(5)).toMatchObject({ state: 200, body: { hTime: 3590 } });
    // Further days of hire begin when it is done.
    const days = 48 * 3600;
    expect(player.ask('BUILD_BUYQUEUE_REQ', { buyType: 1 }).body).toEqual({ hTime: days + 3590 });
    // Ending his work starts the booked days at once, so the full 48 hours are left and the 3590
    // seconds are gone.
    player.ask('BUILD_ACCELERATE_REQ', { queueId: 2, t: 2 });
    expect(player.ask('BUILD_LOAD_REQ').body.hTime).toBe(days);
  });

  test('a building that stands is told until the page has asked for it, whatever is begun meanwhile', async () => {
    const player = await Player.enter(server, 'mid');
    const { lord } = server;
    lord.gain([3, 4, 5, 6, 7].map((id) => [id, 9_000_000]));
    lord.of(city).buildings.set(palace, { tid: palace, loc: palace, lv: 14, rl: 0 });
    const upgrade = (loc: number) => player.ask('BUILD_UPGRADEBEGIN_REQ', { loc, t: 1 }).body.bqs;
    const [work] = upgrade(3) ?? [];
    clock.advance((work?.ft ?? 0) * second);
    // The finished work keeps its place, and its builder, with a time of 0 until it is asked for.
    // The new one therefore goes to builder 2, whom this lord has by his VIP level.
    expect(upgrade(4)).toMatchObject([
      { loc: 3, ft: 0, qid: 1, t: 2 },
      { loc: 4, qid: 2 },
    ]);
    player.ask('BUILD_QUEUEFINISH_REQ', { queueId: 1 });
    // Just one push: neither the end of the work nor the start of the other has sent a change
    // before.
    expect(player.pushes('BUILD_CHANGE_PUSH')).toMatchObject([{ bv: { loc: 3 }, bqs: [{ loc: 4 }] }]);
  });

  test('plots yield while their lord is away, and only into an open warehouse', async () => {
    const player = await Player.enter(server, 'poor');
    const before = player.ask('AVATAR_LOAD_REQ', {}).body;
    player.leave();
    clock.advance(3600 * second);
    const after = (await Player.enter(server, 'poor')).ask('AVATAR_LOAD_REQ', {}).body;
    // The hour passed without a session, so the wood must have been added for the time away.
    expect(after.w).toBeGreaterThan(before.w);
    const rich = await Player.enter(server, 'rich');
    // Until the ransom for his first captive is paid.
    clock.advance(600 * second);
    const { w } = rich.ask('AVATAR_LOAD_REQ', {}).body;
    clock.advance(3600 * second);
    // Exact equality: in the whole hour not even a small amount may be added.
    expect(server.lord.record.w).toBe(w);
  });
});

test('the warehouse tells at once what a decoration adds', async () => {
  const player = await Player.enter(server, 'rich');
  const { fp: before = 0 } = player.ask('BUILD_STORAGE_REQ').body;
  // The new capacity has to arrive as a push, because the page does not ask for its warehouse
  // again here.
  player.ask('BUILD_ACT_USE_DEC_REQ', { did: 101, time: 7 });
  expect(player.pushes('BUILD_STORAGE_PUSH')[0]?.fp).toBeGreaterThan(before);
});

test.each([
  ['an hour', 1],
  ['half a minute', 0],
])(
  'a boost that has run out %s before its lord comes back has helped the plots for as long as it held',
  async (_when, plain) => {
    const player = await Player.enter(server, 'poor');
    const { lord } = server;
    // The first entry of the output is wood, in units per hour.
    const hourly = () => outputOf(lord)[0]?.[1] ?? 0;
    lord.gain([[Buffs.woodOutput, 1]]);
    const boosted = hourly();
    player.leave();
    // His city burns at first.
    clock.advance(23 * 3600 * second);
    (await Player.enter(server, 'poor')).leave();
    // Emptied with one hour of the boost left: 23 hours have passed of its 24. What is counted
    // below starts from here.
    lord.record.w = 0;
    // With `plain` 1 he is away for two hours and 30 seconds, one boosted and one not; with 0 the
    // boost has ended just 30 seconds before. The yield of those 30 seconds has to fit into the
    // tolerance.
    clock.advance(((1 + plain) * 3600 + 30) * second);
    await Player.enter(server, 'poor');
    // The output is smaller again, so the boost is really over before the sum is compared.
    expect(boosted).toBeGreaterThan(hourly());
    // A precision of -1 lets the two differ by less than 5.
    expect(lord.record.w).toBeCloseTo(boosted + plain * hourly(), -1);
  },
);

test('a rebuilt plot holds and yields more, by what its page says', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const wood = () => [roomsOf(lord), outputOf(lord)].map(([first]) => first?.[1] ?? 0);
  const [plot] = [...lord.of(city).buildings.values()].filter(({ tid }) => tid === Buildings.lumberYard);
  if (!plot) throw new Error('no lumber yard');
  const before = wood();
  // Set directly, without the payment and the level that a request would need.
  plot.rl = 1;
  const [share] = reformOf(lord, plot).bonuses;
  const stored =
    lord.tables.number('build_data', plot.lv, 'storage') * lord.tables.number('build_base', plot.tid, 'sto_wood');
  expect(share).toBeGreaterThan(0);
  // The reform share applies to the plot's own storage, and the bonus for storage comes on top. A
  // plot that holds 1000, with a share of 0.1 and a bonus of 0.2, adds 1000 × 0.1 × 1.2 = 120.
  expect(wood()[0]).toBeCloseTo(before[0] + stored * share * (1 + bonus(lord, Effects.storage)), -1);
  expect(wood()[1]).toBeGreaterThan(before[1]);
});

test.each([
  ['is well off', 0.5, 10, 10],
  ['burns', 0.2, 10, 5],
  ['is ruined', 0, 2, 0],
])(
  'a city that %s yields what its warehouse shows, also while its lord is away',
  async (_state, share, minutes, due) => {
    const player = await Player.enter(server, 'poor');
    const { lord } = server;
    // Turns the wood in stock into minutes of the listed output. That output leaves the state of
    // the city out, so 10 minutes of burning come to 5.
    const minutesOfWood = () => Math.round((lord.record.w * 60) / (outputOf(lord)[0]?.[1] ?? 0));
    // Starts each run with the given share of `pm` and no wood, so that the wood counted comes
    // from this run alone.
    const begin = () => Object.assign(lord.record, { pro: Math.floor(lord.record.pm * share), w: 0 });
    begin();
    clock.advance(minutes * 60 * second);
    expect(minutesOfWood()).toBe(due);
    begin();
    player.leave();
    clock.advance((minutes + 500) * 60 * second);
    await Player.enter(server, 'poor');
    // Minutes until `pro`, which grows by 10 a minute, reaches 10% and 40% of `pm`. Below the
    // first limit all output is lost, between the two half of it, which makes (stops + burns) / 2
    // minutes lost. With `pm` 1000 and a share of 0 the limits are reached after 10 and 40
    // minutes: 10 lost whole and 30 by half, 25 in all.
    const [stops, burns] = [0.1, 0.4].map((limit) => (Math.max(0, limit - share) * lord.record.pm) / 10);
    expect(minutesOfWood()).toBeCloseTo(minutes + 500 - (stops + burns) / 2, -1);
  },
);

test('a city that an enemy sets burning yields less from then on, whether its lord is there or away', async () => {
  const minutesOfWood = async (account: string, isAway: boolean) => {
    const player = await Player.enter(server, account);
    const { lord } = server;
    // Just above the 40% at which a city burns, so that the attack is what brings it below.
    Object.assign(lord.record, { pro: Math.floor(lord.record.pm * 0.42), w: 0 });
    // No armies and no traps stand on the wall to take part in the outcome.
    Object.assign(lord.of(wall), { hasArmies: false, hasTraps: false });
    visits.attack(lord);
    if (isAway) player.leave();
    clock.advance(2 * 3600 * second);
    const again = isAway ? await Player.enter(server, account) : player;
    // Both ways end with a leave, so the wood is read in the same situation.
    again.leave();
    return Math.round((lord.record.w * 60) / (outputOf(lord)[0]?.[1] ?? 0));
  };
  const there = await minutesOfWood('poor1', false);
  // Two hours would give 120 minutes of output to a city that is well off.
  expect(there).toBeLessThan(110);
  // Another account with the same kind of start, so the first run cannot influence the second.
  expect(await minutesOfWood('poor2', true)).toBe(there);
});

test.each([
  ['mid', 132],
  ['new', 0],
])('soul pearls of a %s lord come back up to what his Infirmary keeps', async (account, most) => {
  const player = await Player.enter(server, account);
  // Starts from nothing. A day away must bring the pearls exactly to the limit and not past it,
  // and a limit of 0 must leave them at 0.
  server.lord.record.hz = 0;
  player.leave();
  clock.advance(24 * 3600 * second);
  await Player.enter(server, account);
  expect(server.lord.record.hz).toBe(most);
});

test('fragments grow at the old level until the next one of the Feather Hall stands', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const hall = { tid: Buildings.featherHall, loc: Buildings.featherHall, lv: 1, rl: 0 };
  lord.of(city).buildings.set(hall.loc, hall);
  // The hall was put into the city by hand, so its growth has to be reckoned anew before `growsAt`
  // can be read.
  lord.renew(featherHall);
  const { growsAt } = lord.of(featherHall);
  const period = growsAt - lord.now;
  // The same object stands in the city and in the work, so `hall.lv` shows the rise. The work ends
  // 60 seconds after the first fragment, which therefore grows wholly at level 1.
  lord.of(build).works.push({ building: hall, builder: 1, until: growsAt + 60, isShortened: false });
  player.leave();
  clock.advance((period + 60) * second);
  // The second fragment began at level 1 too, so it keeps the old period although the hall has
  // reached level 2 meanwhile.
  expect([hall.lv, lord.of(featherHall)]).toMatchObject([2, { fragments: 1, growsAt: growsAt + period }]);
});

describe('troops', () => {
  test('what a cancelled team has cost goes back into the Warehouse, or to the safe stock, from where it came', async () => {
    const player = await Player.enter(server, 'mid');
    const { record } = server.lord;
    const train = () => player.ask('BUILD_TRAINING_REQ', { loc: barracks, num: 100, costType: 1 }).body.bv?.tqs;
    // The first team occupies the training place, so the one cancelled below is still waiting
    // behind it.
    train();
    Object.assign(record, {
      f: 50,
      w: 50,
      i: 50,
      st: 50,
      sil: 50,
      pf: 9000,
      pw: 9000,
      pi: 9000,
      pst: 9000,
      psil: 9000,
    });
    // A copy, since the record itself changes with the training.
    const before = { ...record };
    const uuid = train()?.at(-1)?.uuid ?? 0;
    // Makes sure that the team has cost something; otherwise the comparison after the cancelling
    // would prove nothing.
    expect(record).not.toEqual(before);
    player.ask('BUILD_TRAINING_CANCEL_REQ', { loc: barracks, uuid });
    // The whole record is compared, so a refund with the right sum in the wrong stock would fail
    // as well.
    expect(record).toEqual(before);
  });

  test('teams train one after the other, and wait to be collected', async () => {
    const player = await Player.enter(server, 'mid');
    const train = (num: number) => player.ask('BUILD_TRAINING_REQ', { loc: barracks, num, costType: 1 });
    const first = train(100).body.bv?.tqs?.[0];
    expect(train(50).body.bv?.tqs).toMatchObject([{ st: 1 }, { st: 2, n: 50 }]);
    // One team trains and one waits, and there is no room for a third.
    expect(train(50).state).toBe(243);
    const finish = () => player.ask('BUILD_TRAININGFINISH_REQ', { loc: barracks }).state;
    expect(finish()).toBe(281);
    clock.advance((first?.ft ?? 0) * second);
    expect(finish()).toBe(200);
    // The ready team moves to `ftqs`, and the waiting one takes its place with state 1.
    expect(player.pushes('BUILD_TRAINING_PUSH')[0]?.bv).toMatchObject({ tqs: [{ st: 1, n: 50 }], ftqs: [{ n: 100 }] });
    const { inf } = server.lord.record;
    player.ask('BUILD_GETTRAINEE_REQ', { loc: barracks });
    // The soldiers join the army when they are collected and not when they are ready: `inf` was
    // read in between, and this is the one update sent.
    expect(player.pushes('ITEM_UPDATE_PUSH')).toEqual([{ ua: { inf: inf + 100 } }]);
  });

  test('what speeds up a team that is ready by then does not go to the next one', async () => {
    const player = await Player.enter(server, 'mid');
    const train = (num: number) => player.ask('BUILD_TRAINING_REQ', { loc: barracks, num, costType: 1 }).body.bv?.tqs;
    const [first] = train(100) ?? [];
    train(50);
    clock.advance((first?.ft ?? 0) * second);
    // Only what the page shows as ready is collected.
    player.ask('BUILD_GETTRAINEE_REQ', { loc: barracks });
    const { gc } = server.lord.record;
    const finish = () => player.ask('BUILD_TRAININGSPEED_REQ', { loc: barracks, t: 1 }).state;
    // The refusal must come before the payment: the coins stay the same.
    expect([finish(), server.lord.record.gc]).toEqual([281, gc]);
    player.ask('BUILD_TRAININGFINISH_REQ', { loc: barracks });
    // Now the second team is the one in training, and the same request speeds it up.
    expect(finish()).toBe(200);
  });

  test('the wounded are healed, wait, and come home', async () => {
    const player = await Player.enter(server, 'mid');
    // More of one kind than lie wounded is refused as a whole.
    expect(player.ask('BUILD_HEAL_REQ', { hos: '8:301;', costType: 1 }).state).toBe(256);
    const { bv } = player.ask('BUILD_HEAL_REQ', { hos: '8:100;9:50;', costType: 1 }).body;
    // 100 and 50 are in treatment and 200 still wait. They stay listed in `hos` until the healing
    // is finished, and then in `hosed` until they are fetched.
    expect(bv).toMatchObject({ loc: infirmary, hi: 200, hc: 250, hh: 1, hos: '8:100;9:50', hosed: '' });
    expect(player.ask('BUILD_HEALFINISH_REQ').state).toBe(209);
    clock.advance((bv?.hft ?? 0) * second);
    expect(player.ask('BUILD_HEALFINISH_REQ').body.bv).toMatchObject({ hh: 0, hos: '', hosed: '8:100;9:50' });
    const { inf } = server.lord.record;
    expect(player.ask('BUILD_GETHEAL_REQ').body).toMatchObject({ hosc: 150, bv: { hosed: '' } });
    // Only the 100 of kind 8 count for `inf`; the 50 of kind 9 do not belong to it.
    expect(server.lord.record.inf).toBe(inf + 100);
  });
});

test('a study takes its time, leaves its buff, and cannot be skipped', async () => {
  const player = await Player.enter(server, 'mid');
  const { sciences = [] } = player.ask('SCIENCE_LOAD_REQ').body;
  // The rows of a study follow each other by level, so the next level is one higher, and one more
  // would skip a level.
  const row = (sciences[0]?.tid ?? 0) + 1;
  expect(player.ask('SCIENCE_UP_REQ', { scienceId: row + 1, type: 1 }).state).toBe(205);
  const { ns, cd = 0 } = player.ask('SCIENCE_UP_REQ', { scienceId: row, type: 1 }).body;
  expect(ns).toBe(row);
  expect(player.ask('SCIENCE_OPERATE_REQ', { type: 2 }).state).toBe(209);
  clock.advance(cd * second);
  const another = (sciences[4]?.tid ?? 0) + 1;
  const atOnce = player.ask('SCIENCE_UP_REQ', { scienceId: another, type: 2 }).body;
  // The finished study is still named by `ns` until it is asked for, yet it does not block another
  // that is done at once. Only that other one is in the list.
  expect(atOnce).toMatchObject({ ns: row, cd: 0, sciences: [{ tid: another }] });
  // One lasting buff for each of the two studies, where -1 means without end.
  expect(player.pushes('ITEM_UPDATE_PUSH').flatMap(({ ub = [] }) => ub)).toMatchObject([{ t: -1 }, { t: -1 }]);
  expect(player.ask('SCIENCE_OPERATE_REQ', { type: 2 }).body).toMatchObject({ ns: 0, sciences: [{ tid: row }] });
});

test('when a look of the city runs out, the last one that he used and still has comes back', async () => {
  const player = await Player.enter(server, 'rich');
  // A time of -1 is for good. Only 103 runs out, after 7 days.
  for (const [did, time] of [
    [101, -1],
    [102, -1],
    [103, 7],
  ])
    player.ask('BUILD_ACT_USE_DEC_REQ', { did, time });
  // 102 was gained later than 101 but 101 was shown last before 103, so the order of use decides
  // which look returns.
  player.ask('BUILD_USE_DEC_REQ', { did: 101 });
  player.ask('BUILD_USE_DEC_REQ', { did: 103 });
  player.leave();
  clock.advance(7 * 86_400 * second);
  expect((await Player.enter(server, 'rich')).ask('BUILD_DEC_DUE_REQ').body.uid).toBe(101);
});

test('each decoration gives its owner what it says, and more while it is shown', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  const { armsAttack, tacticAttack, armsDefence, tacticDefence } = Attributes;
  const shares: Readonly<Record<string, () => number[]>> = {
    'Grain output': () => [bonus(lord, Effects.grainOutput)],
    'Silver output': () => [bonus(lord, Effects.silverOutput)],
    'Healing speed': () => [bonus(lord, Effects.healSpeed)],
    'Attack of all heroes': () => [armsAttack, tacticAttack].map((of) => bonus(lord, Effects.allHeroes, of)),
    'Defence of all heroes': () => [armsDefence, tacticDefence].map((of) => bonus(lord, Effects.allHeroes, of)),
  };
  const all = () => Object.values(shares).flatMap((each) => each());
  const atFirst = all();
  const sold = lord.tables.rows('build_decorate').filter(({ consume }) => consume);
  // Guards the loop below, which would pass without a single check if the table named none.
  expect(sold).not.toEqual([]);
  for (const { id, jhdesc, sydesc } of sold) {
    // A text such as "Grain output +5%" is cut into the name and the number 5. The name must be
    // one of `shares`, and the first text tells what owning gives, the second what showing adds.
    const [[what, owned], [, shown]] = [jhdesc, sydesc].map((words) => words.split(/ \+|%/));
    // Measured anew for each decoration, because those from earlier rounds are still owned and
    // keep giving their share.
    const before = shares[what]();
    const gained = () => [what, shares[what]().map((share, at) => Math.round((share - before[at]) * 100))];
    player.ask('BUILD_ACT_USE_DEC_REQ', { did: id, time: 7 });
    expect(gained()).toEqual([what, before.map(() => Number(owned) + Number(shown))]);
    // Shows the look that a new lord has, so only the part for owning is left.
    player.ask('BUILD_USE_DEC_REQ', { did: 100 });
    expect(gained()).toEqual([what, before.map(() => Number(owned))]);
  }
  player.leave();
  // All were taken for 7 days, so every bonus must be gone by now.
  clock.advance(7 * 86_400 * second);
  await Player.enter(server, 'rich');
  expect(all()).toEqual(atFirst);
});
