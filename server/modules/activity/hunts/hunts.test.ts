/*
 * Plays a lord through a test server to check the hunts from the client's side: he sends requests,
 * the test clock moves on, and pushes, stored state and the map are compared. Most tests begin
 * with enter, which gives back the player, the lord, a live view of the foes and a way to attack
 * the nearest one. The server and its clock are shared, so the order of steps within a test
 * matters: an order is given first, then time passes, then the result is read. Several tests write
 * counters or troops straight into the state to reach a limit without playing up to it.
 */
import { expect, test, vi } from 'vitest';
import { formatCount } from '#common/text/numbers.ts';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { SearchKind } from '#resource/tables/src/ids/world.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../../core/refuse.ts';
import { levelToOpen } from '../../avatar/unlocks.ts';
import { allHeroes } from '../../hero/heroes.ts';
import { worldOf } from '../../world/surroundings.ts';
import { spanOf } from '../events.ts';
import { moonCakeAct } from '../moonCakeAct.ts';
import { phases } from '../phases.ts';
import { runOf } from '../runs.ts';
import { bounty } from './bounty.ts';
import { dongZhuo } from './dongZhuo.ts';
import { nanman } from './nanman.ts';
import { snowman } from './snowman.ts';
import { zhangJiao } from './zhangJiao.ts';

const Task = WorldTaskType;
/**
 * In milliseconds, as clock.advance takes them, whereas rallyWait and the runs option of
 * phases.start are in seconds.
 */
const minutes = 60_000;
const rallyWait = 300;

async function enter(account = 'rich') {
  const player = await Player.enter(server, account);
  player.ask('ACTIVITY_LOADOPERATE_REQ', {});
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  const { lord } = server;
  // Looks at the map anew on each call, but hands out the places themselves, so a test that
  // changes a dot changes the foe on the server.
  const foes = (t: ViewDotType) => [...worldOf(lord).land.places].filter(({ dot }) => dot.t === t);
  /** Sends the lord's best heroes against the nearest foe of a kind. */
  const attack = (type: WorldTaskType, t: ViewDotType, isRally = false, more: object = {}) => {
    // Chosen when the order is given, so a later attack of the same kind finds whichever foe is
    // nearest by then.
    const target = worldOf(lord).land.nearest(worldOf(lord).home, ({ dot }) => dot.t === t);
    const heroes = allHeroes(lord).slice(0, 6);
    // Pairs each position, counted from 1, with a hero, as in "1:7;2:9" for heroes 7 and 9. The
    // troops below are keyed by the hero's id instead.
    const hids = heroes.map(({ id }, at) => `${at + 1}:${id}`).join(';');
    // When isRally is false, spreading it into the request adds nothing, so a plain march carries
    // no rally fields.
    const rally = isRally && { warType: CityWarType.Combin, ctime: rallyWait, acker: 1 as const };
    const { x, y } = target?.dot ?? { x: 1, y: 1 };
    const htrp = heroes.map(({ id }) => `${id}:9000`).join(';');
    // The extra fields come last so that a test can override heroes, troops or the rally's acker.
    return player.ask('CITY_CREATETASK_REQ', { type, x, y, hids, htrp, ...rally, ...more }).state;
  };
  return { player, lord, foes, attack };
}

/** The march, the target, whether it takes a rally, and what it changes for the lord. */
test.each([
  [Task.dz_rebel, ViewDotType.dz_rebel, false, dongZhuo, { kills: 1, points: 10 }],
  [Task.zj_rebel, ViewDotType.zj_rebel, false, zhangJiao, { kills: 1, points: 10 }],
  [Task.nm_rebel, ViewDotType.nm_rebel, true, nanman, { kills: 1, points: 10 }],
  [Task.nanman, ViewDotType.nanman, true, nanman, { bosses: 1, points: 1000 }],
  [Task.zhangjiao, ViewDotType.zhangjiao, false, zhangJiao, { chests: 1, points: 200 }],
  [Task.Snowman, ViewDotType.snowman, false, snowman, { chests: 1, points: 200 }],
  [
    Task.imperialCourt,
    ViewDotType.imperialCourt,
    false,
    bounty,
    { caught: 1, thisWeek: { points: 10 }, ever: { points: 10 } },
  ],
] as const)(
  'a march of kind %i against foes of kind %i counts for its event',
  async (type, t, isRally, module, count) => {
    // Ten minutes are enough for the 300 seconds of a rally and the march there and back, which is
    // why no army may be left at the end.
    const { lord, attack } = await enter();
    const before = lord.record.shas;
    expect(attack(type, t, isRally)).toBe(200);
    expect(lord.record.shas).toBeLessThan(before);
    clock.advance(10 * minutes);
    expect(lord.of<object>(module as never)).toMatchObject(count);
    expect(worldOf(lord).armies.size).toBe(0);
  },
);

test.each([
  [Task.dz_rebel, ViewDotType.dz_rebel, false],
  [Task.zj_rebel, ViewDotType.zj_rebel, false],
  [Task.nm_rebel, ViewDotType.nm_rebel, true],
] as const)('a victory of kind %i counts like one over the rebels of the world', async (type, t, isRally) => {
  const { player, lord, foes, attack } = await enter();
  const level = 10;
  // The row comes from one table but is set on foes of all three kinds, so the test relies on that
  // id meaning level 10 in each of their tables.
  const tid = Number(lord.tables.rows('dongzhuo_npc').find((row) => row.level === level)?.id);
  for (const { dot } of foes(t)) dot.tid = tid;
  // With 9 as the highest level beaten, level 10 is the next one, and a win has to raise the
  // record to 10.
  worldOf(lord).beaten = level - 1;
  phases.start(lord, ActivityIds.MOONCAKEACT);
  // Fixes the draw so that the flour does not depend on chance. The count is taken just before the
  // attack, so that exactly one more can be expected.
  vi.spyOn(runOf(lord, moonCakeAct.event), 'luck').mockReturnValue(0);
  const flour = lord.count(Festival.flour);
  expect(attack(type, t, isRally)).toBe(200);
  clock.advance(10 * minutes);
  expect(player.pushes('MAX_REBELLV_PUSH').at(-1)?.ml).toBe(level);
  expect([lord.deeds.count('rebels', level), lord.count(Festival.flour) - flour]).toEqual([1, 1]);
});

test('even one soldier brings a chest from the snowman', async () => {
  const { lord, attack } = await enter();
  const [{ id }] = allHeroes(lord);
  const before = lord.count(Items.silverChest);
  // Both fields replace those that attack builds: one hero in the first position, with a single
  // soldier.
  expect(attack(Task.Snowman, ViewDotType.snowman, false, { hids: `1:${id}`, htrp: `${id}:1` })).toBe(200);
  clock.advance(10 * minutes);
  expect(lord.count(Items.silverChest) - before).toBe(1);
});

test('no hunt for wanted men begins before it is open to the lord', async () => {
  const { player, lord, foes } = await enter('new');
  // The array is evaluated from left to right, so the request is answered before the men on the
  // map are counted.
  const wanted = () => [player.ask('WANTED_LOAD_REQ', {}).body, foes(ViewDotType.imperialCourt).length];
  // One level short of the unlock, even ten minutes bring no hunt. The single level added below is
  // the whole difference between 0 men and 9.
  lord.record.lv = levelToOpen(lord, SystemId.bounty) - 1;
  clock.advance(10 * minutes);
  expect(wanted()).toEqual([expect.objectContaining({ t: 0, e: 0, dots: [] }), 0]);
  lord.record.lv += 1;
  expect(wanted()).toEqual([expect.objectContaining({ t: 0, e: 1800 }), 9]);
});

test('new wanted men are announced only where one was caught: the others stay', async () => {
  const { player, foes, attack } = await enter();
  const before = player.ask('WANTED_LOAD_REQ', {}).body.cd;
  // Every man gets the same row, so it does not matter which of them is nearest.
  for (const { dot } of foes(ViewDotType.imperialCourt)) dot.tid = 1001;
  attack(Task.imperialCourt, ViewDotType.imperialCourt, false);
  clock.advance(10 * minutes);
  // The push is picked by its kill count, since others of this type may have been sent before the
  // catch.
  const caught = player.pushes('WANTED_UPDATE_PUSH').find(({ kn }) => kn === 1);
  expect([before, caught?.cd]).toEqual([
    { 1: 0, 2: 0, 3: 0 },
    { 1: expect.any(Number), 2: 0, 3: 0 },
  ]);
  expect(caught?.cd?.[1]).toBeGreaterThan(0);
});

test('an outlaw who is caught again brings no second first reward, and the client knows', async () => {
  const { player, lord, foes, attack } = await enter();
  // Plays one whole catch and returns the keys of the last reward pushed, so that the first and
  // second catch can be compared. The row is set again each time because the men on the map may
  // have changed.
  const catchOne = () => {
    for (const { dot } of foes(ViewDotType.imperialCourt)) dot.tid = 1001;
    attack(Task.imperialCourt, ViewDotType.imperialCourt, false);
    clock.advance(10 * minutes);
    return player
      .pushes('WORLDTASK_OB_PUSH')
      .at(-1)
      ?.ob?.map(({ k }) => k);
  };
  // The table's own list of what a catch shows, as numbers. The first catch has to differ from it
  // because of the first reward, and the second has to match it exactly.
  const promised = lord.tables.text('wanted_npc', 1001, 'show').split(';').map(Number);
  expect(catchOne()).not.toEqual(promised);
  expect(player.pushes('MAX_REBELLV_PUSH').at(-1)?.ifks).toContain(1001);
  expect(catchOne()).toEqual(promised);
});

test('Dong Zhuo is called to a free tile, falls to a rally and those who go on, and comes only so often', async () => {
  const { player, lord, foes, attack } = await enter();
  const { home } = worldOf(lord);
  // Moves the call along x from the city, always two tiles off in y. A large negative offset
  // leaves the map.
  const call = (rows: number, itemID: number = Items.dongZhuoWine) =>
    player.ask('DONGZHUO_CALL_REQ', { itemID, x: home.x + rows, y: home.y + 2 }).state;
  const jars = lord.count(Items.dongZhuoWine);
  expect([call(-1000), call(0, Items.horn)]).toEqual([Reason.unknown, Reason.unknown]);
  // On the city's own tile none of the four positions that the handler tries is free.
  expect(player.ask('DONGZHUO_CALL_REQ', { itemID: Items.dongZhuoWine, ...home }).state).toBe(Reason.placeTaken);
  // Evaluated in order, so the first count is from before the call and the last from after it. The
  // refusals above must have cost nothing for the first to equal jars.
  expect([lord.count(Items.dongZhuoWine), call(-2), lord.count(Items.dongZhuoWine)]).toEqual([jars, 200, jars - 1]);

  expect(attack(Task.dongzhuo, ViewDotType.dongzhou, true)).toBe(200);
  clock.advance(10 * minutes);
  expect([lord.of(dongZhuo).bosses, foes(ViewDotType.dongzhou)]).toEqual([1, []]);

  expect(call(-2)).toBe(200);
  // The boss called just above still stands, so 9 beaten and 1 standing make 10, and a further
  // call is refused although the counter itself is below the limit.
  lord.of(dongZhuo).bosses = 9;
  // Nobody pays for one whom he can't fight, nor for one who leaves before an army is there.
  expect([call(-4), lord.count(Items.dongZhuoWine)]).toEqual([Reason.noneLeftInEvent, jars - 2]);
  // The counter alone now reaches the limit, which stops the march too. The unchanged shas show
  // that the refusal comes before the order is paid for.
  lord.of(dongZhuo).bosses = 10;
  const orders = lord.record.shas;
  expect([attack(Task.dongzhuo, ViewDotType.dongzhou, true), lord.record.shas]).toEqual([
    Reason.noneLeftInEvent,
    orders,
  ]);
  // The run lasts 310 seconds, 10 more than the rally's wait, which is too short for the march.
  // The handler checks the limit before the time, so tooLate can appear only if the new run no
  // longer counts the 10 bosses set above.
  phases.start(lord, ActivityIds.DONGZHUO, { runs: rallyWait + 10 });
  expect([call(-4), lord.count(Items.dongZhuoWine)]).toEqual([Reason.tooLate, jars - 2]);
});

test('allies rally against Dong Zhuo, and a lord who joins them helps to beat him', async () => {
  const { player, lord, attack } = await enter();
  const { x, y } = worldOf(lord).home;
  player.ask('DONGZHUO_CALL_REQ', { itemID: Items.dongZhuoWine, x: x - 2, y: y + 2 });
  // One second past the 15 that the ally waits before calling the rally.
  clock.advance(16_000);
  // Refresh pushes carry only some fields, so the latest one that has a rally count is the one to
  // read.
  const toJoin = () => player.pushes('ACTIVITY_REFRESH_PUSH').findLast((news) => 'mn' in news);
  expect(toJoin()).toMatchObject({ id: ActivityIds.DONGZHUO, mn: 1 });
  const { wars = [] } = player.ask('LEAGUE_LOAD_WARS_REQ', {}).body;
  const war = wars.find(({ tt }) => tt === Task.dongzhuo);
  expect(war).toMatchObject({ dn: 'Dong Zhuo', dwms: [{ npcId: expect.any(Number) }] });
  // The acker of 0 and the rally's id replace what attack sets for a rally of his own, so the lord
  // joins the ally's.
  const join = () => attack(Task.dongzhuo, ViewDotType.dongzhou, true, { acker: 0, warId: war?.wid });
  lord.of(dongZhuo).bosses = 10;
  expect(join()).toBe(Reason.noneLeftInEvent);
  lord.of(dongZhuo).bosses = 0;
  // The order of the two matters: joining comes first, and the push read after it shows that no
  // rally is left for him to join.
  expect([join(), toJoin()]).toMatchObject([200, { mn: 0 }]);
  clock.advance(10 * minutes);
  expect([lord.of(dongZhuo).bosses, worldOf(lord).armies.size]).toEqual([1, 0]);
});

test('foes of events come along when the city moves, with the troops that they have left', async () => {
  const { player, lord, foes } = await enter();
  const kinds = [
    ViewDotType.dz_rebel,
    ViewDotType.zj_rebel,
    ViewDotType.zhangjiao,
    ViewDotType.nm_rebel,
    ViewDotType.nanman,
  ];
  // Copies rows and troops into plain arrays, so the snapshot keeps its values even if the places
  // are changed or replaced by the move.
  const told = () => kinds.map((kind) => foes(kind).map(({ dot }) => [dot.tid, dot.trp]));
  const [king] = foes(ViewDotType.nanman);
  // A troop count unlike that of a fresh king, so that one newly made after the move would not
  // pass for him.
  king.dot.trp = 5000;
  const before = told();
  for (const _ of [1, 2]) expect(player.ask('CITY_MIGRATE_REQ', { type: 0, ifBuy: 1 }).state).toBe(200);
  expect(told()).toEqual(before);
  // They are found from his city and from the far end of the world.
  for (const from of [worldOf(lord).home, { x: 20, y: 20 }]) {
    const range = { ...from, min: 1, max: 99, type: SearchKind.activityRebel };
    expect(player.ask('WORLD_FIND_REQ', { ...range, r: 1 }).body.vos).toHaveLength(5);
  }
});

test('foes leave with their event, the prize of a place comes by letter, and the next run brings new foes', async () => {
  const { player, lord, foes } = await enter('mid');
  const { zj_rebel, zhangjiao } = ViewDotType;
  const count = () => [foes(zj_rebel).length, foes(zhangjiao).length];
  // Loading the city makes the server settle the event's foes, which removes those of an ended run
  // and lays those of a new one.
  const settle = () => player.ask('CITY_LOAD_REQ');
  expect(count()).toEqual([3, 2]);
  lord.of(zhangJiao).points = 100_000;
  phases.end(lord, ActivityIds.ZHANGJIAO_TRAIN);
  const [letter] = player.pushes('MAIL_PUSH').flatMap(({ msgs }) => msgs ?? []);
  // The 10,000 is LetterFor.lords, the letter for a lord's own place, and the text holds that
  // place.
  expect(letter).toMatchObject({ tid: ActivityIds.ZHANGJIAO_TRAIN + 10_000, fi: ['1'] });
  settle();
  expect(count()).toEqual([0, 0]);
  clock.advance(1000);
  phases.start(lord, ActivityIds.ZHANGJIAO_TRAIN);
  settle();
  expect(count()).toEqual([3, 2]);
});

test('tribesmen are rewarded for their places when the event is over, and once', async () => {
  const { player, lord } = await enter('mid');
  const claim = () => player.ask('TRIBES_GET_RANK_REQ', {});
  // Points alone give no claim: until the event ends no place is stored, and the request is
  // refused as too early.
  lord.of(nanman).points = 100_000;
  expect(claim().state).toBe(Reason.tooEarly);
  phases.end(lord, ActivityIds.NANMAN_ACT);
  expect(player.pushes('ACTIVITY_END_PUSH')).toMatchObject([{ r: 1, pt: 0 }]);
  // The first call pays and reports pt as 1, and the second, evaluated after it, is refused.
  expect([claim().body.pt, claim().state]).toEqual([1, Reason.alreadyClaimed]);
  // Their shop sells as long as it is there.
  const buy = () => player.ask('TRIBES_SHOP_BUY_REQ', { tid: 1 }).state;
  // Bought after the end but before removal. The result is kept, since the same purchase has to
  // fail once the event is removed.
  const first = buy();
  phases.remove(lord, ActivityIds.NANMAN_ACT);
  expect([first, buy()]).toEqual([200, Reason.notOpen]);
});

// The king's numbers reach his successor: the first leaves after 3600 seconds, the next comes 60
// later at 3660 and would stay until 7260, so the end of the run at 7000 cuts him short. At 3800
// he is the one on the map.
test.each([
  [ActivityIds.NANMAN_ACT, nanman, ViewDotType.nanman, 7000, 3800],
  [ActivityIds.SNOWMAN, snowman, ViewDotType.snowman, 600, 60],
] as const)('the foes of event %i leave with it, and say so', async (event, module, t, runs, passed) => {
  const { lord, foes } = await enter('mid');
  clock.advance(1000);
  phases.start(lord, event, { runs });
  clock.advance(1000 * passed);
  expect(foes(t).map(({ leavesAt }) => leavesAt)).toEqual([spanOf(lord, module).end]);
});

test('snowmen and hunts for bounties come and go by the clock', async () => {
  const { player, lord, foes } = await enter('mid');
  const out = () => [foes(ViewDotType.snowman).length, foes(ViewDotType.imperialCourt).length];
  expect(out()).toEqual([1, 9]);
  // Past the snowman's stay but within the 1800 seconds of the hunt, so one kind is gone while the
  // nine men remain.
  clock.advance(21 * minutes);
  expect([out(), player.pushes('SNOWMAN_PUSH').at(-1)]).toMatchObject([[0, 9], { isEnd: true, t: 300, e: 0 }]);
  // No more of the third kind come before the hunt ends.
  expect(player.ask('WANTED_LOAD_REQ', {}).body.cd).toMatchObject({ 2: expect.any(Number), 3: 0 });
  // Now 31 minutes have passed: the hunt is over and the snowman is back. Ten more bring the next
  // hunt.
  clock.advance(10 * minutes);
  expect([out(), player.pushes('WANTED_UPDATE_PUSH').at(-1)]).toMatchObject([[1, 0], { isEnd: true, e: 0 }]);
  clock.advance(10 * minutes);
  expect(out()).toEqual([1, 9]);
  phases.end(lord, ActivityIds.SNOWMAN);
  expect(player.pushes('ACTIVITY_END_PUSH')).toMatchObject([{ isEnd: true, t: 0 }]);
  phases.remove(lord, ActivityIds.SNOWMAN);
  // A removed event still answers with 200, but with an empty body.
  expect(player.ask('SNOWMAN_LOAD_REQ', {})).toEqual(expect.objectContaining({ state: 200, body: {} }));
});

test('the report of an attack on a boss tells how many troops it has lost and has left', async () => {
  const { player, foes, attack } = await enter();
  attack(Task.zhangjiao, ViewDotType.zhangjiao);
  // Held as an object, so its troop count can be read again after the fight.
  const [boss] = foes(ViewDotType.zhangjiao);
  const report = () => player.pushes('MAIL_PUSH').flatMap(({ reps = [] }) => reps)[0];
  let before = 0;
  // Samples the troops just before each second passes, so when the report appears, before holds
  // the count from right before the fight. The bound of 600 ends the loop if no report comes.
  for (let second = 0; second < 600 && !report(); second++) {
    before = boss?.dot.trp ?? 0;
    clock.advance(1000);
  }
  const { tid, fill, f = [] } = report() ?? { id: 0 };
  const left = boss?.dot.trp ?? 0;
  const sum = (key: 'tx' | 'to') => f[0]?.defeF?.reduce((all, one) => all + (one[key] ?? 0), 0);
  expect([tid, sum('tx'), sum('to')]).toEqual([143, before, left]);
  expect(fill?.slice(1)).toEqual([formatCount(before - left), formatCount(left)]);
});

test('the bounty brings men whom the lord’s six best are sure to beat, and of those who are all too strong the weakest', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  // Checked over two hunts, since 41 minutes lead into the next one, whose men must again have the
  // same levels.
  for (let hunt = 0; hunt < 2; hunt++) {
    const levels = [...lord.of(bounty).men.values()].map(({ rTid }) => lord.tables.number('wanted_npc', rTid, 'level'));
    expect(levels).toEqual([15, 15, 15, 20, 20, 20, 30, 30, 30]);
    clock.advance(41 * minutes);
  }
});
