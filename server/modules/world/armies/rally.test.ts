/*
 * Plays rallies through from the call to the way home, on a clock that the tests move by hand.
 * `caller` gives a lord with an alliance and a search for targets; `send` gives the order, and the
 * army is then read from the lord's world. Because `allies` is the very list that the gathering
 * fills, a test can take it once and look at it again after each step of the clock. The expected
 * numbers follow from the seconds in `joins` and `retry`, so a change there shows here.
 */
import { expect, test } from 'vitest';
import { formatCount } from '#common/text/numbers.ts';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { TalentSkill } from '#resource/tables/src/ids/client.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { leader } from '#tests/support/leader.ts';
import { Reason } from '../../../core/refuse.ts';
import { phases } from '../../activity/phases.ts';
import { useSkill } from '../../avatar/talentSkills.ts';
import { findPerson } from '../../chat/people.ts';
import { raised } from '../../fight/battle/raised.ts';
import { bringAllies } from '../../league/allies.ts';
import { asNeighbour } from '../../league/helpers.ts';
import { leagueOf } from '../../league/membership.ts';
import { wars } from '../../league/rallies/calling.ts';
import { halls } from '../../league/rallies/War.ts';
import { isNeighbourCity, ofAlliance, type Place } from '../land/Place.ts';
import { armyOf } from '../neighbours.ts';
import { shieldOf } from '../places.ts';
import { worldOf } from '../surroundings.ts';
import { soldiersOf } from './troops.ts';

const isCity = ({ t }: Place['dot']) => t === ViewDotType.playerCity;
/**
 * `checkRally` takes no other `acker` than 1, and `ctime` must be one of the table's times. It is
 * in seconds, while `clock.advance` takes milliseconds. Of the joins at 8, 16, 400, 1200 and 2400
 * seconds, 300 leaves room for the first two, so a rally gets two allies by itself.
 */
const rally = { warType: CityWarType.Combin, ctime: 300, acker: 1 } as const;

/**
 * The cast takes for granted that a wanted place is found near home; the tests have no branch for
 * a search without result.
 */
async function caller(account?: string, alliance?: number) {
  const party = await leader(account, alliance);
  const { land, home } = worldOf(party.lord);
  const nearest = (isWanted: (place: Place) => boolean) => land.nearest(home, isWanted, 30) as Place;
  return { ...party, nearest };
}

test.each([
  ['a chief', WorldTaskType.rebelboss, ({ dot }: Place) => dot.t === ViewDotType.rebelBoss],
  ['a city', WorldTaskType.city, ({ dot, neighbour }: Place) => isCity(dot) && !!neighbour && !dot.lid && !dot.pt],
])(
  'whom allies have beaten stays beaten: a lord with one soldier has won with them over %s',
  async (_who, type, isFoe) => {
    const { lord, nearest, send, report } = await caller('mid1');
    const merit = lord.count(Resources.merit);
    expect(send(type, nearest(isFoe), { ...rally, troops: 1 })).toBe(200);
    const [army] = worldOf(lord).armies.values();
    clock.advance(299_000);
    // One second before they set out, both allies have joined, and the attack of each is raised to
    // the tenfold: 9 is what is added to the whole. Earlier, the second might still be missing.
    for (const ally of army.allies) ally.army = raised(ally.army, 'attack', 9);
    clock.advance(200_000);
    const { isuc, h, f = [] } = report();
    expect([isuc, h, f.map(({ off, w }) => [off?.id, off?.ln, w])]).toEqual([
      1,
      1,
      [[army.allies[0].lord.id, worldOf(lord).alliance?.name, 1]],
    ]);
    // The report lists a single fight, the first ally's. The lord's one soldier is still alive,
    // and the victory has brought him no merit.
    expect([army.army.units[0].trp, lord.count(Resources.merit)]).toEqual([1, merit]);
  },
);

test('the longer a rally gathers, the more members join with the soldiers that they have; help is called once', async () => {
  const { player, lord, nearest, send } = await caller('rich1');
  const chief = nearest(({ dot }) => dot.t === ViewDotType.rebelBoss);
  expect(send(WorldTaskType.rebelboss, chief, { ...rally, ctime: 3600 })).toBe(200);
  const [{ allies, march }] = worldOf(lord).armies.values();
  // `tid` 78 picks the entry of `calls` that brings an ally, and `wid` must be the id of the
  // march, or no army is found for it.
  const help = { cid: ChatChannel.LEAGUE, tid: 78, fill: ['Chief'], svo: JSON.stringify({ wid: march.id }) };
  const joined = (seconds: number) => {
    clock.advance(1000 * seconds);
    worldOf(lord).agenda.catchUp();
    return allies.length;
  };
  // After 299 seconds those of 8 and 16 are there: 2. The call for help brings one more 8 seconds
  // later: 3, though it is sent twice. At 659 seconds the one of 400 has come: 4, and at 3559 the
  // one of 1200: 5. The try at 2400 adds no sixth.
  const counts = [joined(299)];
  for (const _ of [1, 2]) player.ask('CHAT_TEXT_SHARE_REQ', help);
  counts.push(joined(60));
  player.leave();
  counts.push(joined(300), joined(2900));
  expect(counts).toEqual([2, 3, 4, 5]);
  const isAway = () => allies.map(({ place }) => !!place.away);
  expect(allies.map(({ lord: { alliance } }) => alliance?.id)).toEqual(allies.map(() => worldOf(lord).alliance?.id));
  expect(isAway()).not.toContain(false);
  // Two hours are enough for setting out, fighting and coming home, so the allies' places are no
  // longer marked as away.
  joined(7200);
  expect(isAway()).not.toContain(true);
});

test('to the rally of who has just founded his alliance nobody comes, until he has members', async () => {
  const { player, lord, nearest, send } = await caller('mid1');
  player.ask('LEAGUE_QUIT_REQ');
  expect(player.ask('LEAGUE_FOUND_REQ', { nm: 'Alone', fl: 113, tt: 213, ww: '' }).state).toBe(200);
  expect(
    send(
      WorldTaskType.rebelboss,
      nearest(({ dot }) => dot.t === ViewDotType.rebelBoss),
      rally,
    ),
  ).toBe(200);
  // The tries at 8 and 16 seconds have found nobody, and each has set another one 30 seconds
  // later.
  clock.advance(20_000);
  const [{ allies }] = worldOf(lord).armies.values();
  expect(allies).toEqual([]);
  // By then the first ones have joined it.
  clock.advance(200_000);
  // After 220 seconds the rally still gathers, so the repeated tries can find the new members.
  expect(allies.length).toBeGreaterThan(0);
  expect([...(leagueOf(lord)?.members.keys() ?? [])]).toEqual(
    expect.arrayContaining(allies.map((ally) => ally.lord.id)),
  );
});

test.each([
  ['far off', false],
  ['all around', true],
])(
  'with allies %s, the members with the most soldiers join each rally, and none is missing after the last one',
  async (_where, areAround) => {
    const { lord, send, nearest } = await caller('rich1', 30);
    const { land, home, armies, alliance } = worldOf(lord);
    const lords = land.around(home, 20).filter(isNeighbourCity);
    // Written straight into the map, so that the neighbours around count as members of the lord's
    // alliance.
    if (areAround) for (const { dot } of lords) Object.assign(dot, ofAlliance(alliance));
    const [host] = bringAllies(lord);
    expect(send(WorldTaskType.garrison, host)).toBe(200);
    // The two highest numbers of soldiers among the members, counted anew at each call, since
    // losses change them from turn to turn. Two, because the joins at 8 and 16 seconds are over
    // when it is compared.
    const strongest = () => {
      const all = leagueOf(lord)?.around() ?? [];
      const soldiers = all.map(({ person }) => soldiersOf(armyOf(lord, asNeighbour(lord, person()))));
      return soldiers.toSorted((a, b) => b - a).slice(0, 2);
    };
    for (let turn = 0; turn < 5; turn++) {
      const chief = nearest(({ dot }) => dot.t === ViewDotType.rebelBoss);
      expect(send(WorldTaskType.rebelboss, chief, rally)).toBe(200);
      // The garrison sent to the host is in the map as well, so the rally is the last army, not
      // the first.
      const army = [...armies.values()].at(-1);
      clock.advance(20_000);
      // `turn` stands on both sides merely so that a failure tells in which round it happened.
      expect([turn, army?.allies.map((ally) => soldiersOf(ally.army))]).toEqual([turn, strongest()]);
      // Time for the rally to set out and come back, so that its members can be chosen again in
      // the next turn.
      clock.advance(600_000);
    }
    // The host where the garrison stands must not have vanished from the map, nor may a neighbour
    // have lost his name or his entry among the people.
    expect(land.around(home, 20)).toContain(host);
    for (const { neighbour } of lords) expect(findPerson(lord, neighbour?.id ?? 0)?.name).toBe(neighbour?.name);
  },
);

test('who comes to one of two rallies that gather at the same time is not missing in the other', async () => {
  const { lord, send, nearest } = await caller();
  wars.rally(lord);
  const chief = nearest(({ dot }) => dot.t === ViewDotType.rebelBoss);
  expect(send(WorldTaskType.rebelboss, chief, rally)).toBe(200);
  clock.advance(100_000);
  const [[{ attackers }], [{ allies }]] = [lord.of(halls).wars.values(), worldOf(lord).armies.values()];
  const ids = [...attackers, ...allies].map((each) => each.lord.id);
  // Four in the alliance's rally and two in the lord's own make six different ids: nobody is in
  // both.
  expect([attackers.length, allies.length, new Set(ids).size]).toEqual([4, 2, 6]);
});

test('whom a lord sends home from his rally does not join it again', async () => {
  const { player, lord, send, nearest } = await caller('rich1', 30);
  const chief = nearest(({ dot }) => dot.t === ViewDotType.rebelBoss);
  expect(send(WorldTaskType.rebelboss, chief, rally)).toBe(200);
  const [{ allies, march }] = worldOf(lord).armies.values();
  clock.advance(10_000);
  // After 10 seconds just the ally of second 8 has come.
  const [{ lord: sent }] = allies;
  const back = { warId: march.id, rid: sent.id, wt: WorldTaskType.rebelboss, targetId: 0 };
  expect(player.ask('WORLD_MOREREPATRIATE_REQ', back).state).toBe(200);
  clock.advance(10_000);
  // The join at 16 seconds has passed over the one in `sentHome` and taken another, so the list
  // holds one ally again.
  expect([allies.length, allies[0].lord.id === sent.id]).toEqual([1, false]);
});

test('the compass leads to no chief against whom a rally is already called, or who leaves before one can reach him', async () => {
  const { player, lord, send } = await caller();
  lord.items.set(Items.compass, 4);
  const seek = () =>
    worldOf(lord).land.at(player.ask('ITEM_LOCATION_REBEL_HEAD_REQ').body.p ?? worldOf(lord).home) as Place;
  const first = seek();
  expect(send(WorldTaskType.rebelboss, first, rally)).toBe(200);
  const second = seek();
  // He would leave one second after the rally sets out, before it could reach him. So the third
  // search must pass over him, and over the first chief too, against whom a rally gathers.
  second.leavesAt = lord.now + rally.ctime + 1;
  expect(new Set([first, second, seek()]).size).toBe(3);
  // Nobody has looked at the map since they came.
  clock.advance(4 * 3_600_000);
  expect(seek().leavesAt).toBeGreaterThan(lord.now + rally.ctime);
});

test('report, scout and map tell of the same troops that a rally has left of a boss', async () => {
  const { player, lord, nearest, send, report } = await caller();
  phases.start(lord, ActivityIds.NANMAN_ACT);
  player.ask('CITY_LOAD_REQ');
  const king = nearest(({ dot }) => dot.t === ViewDotType.nanman);
  const { trp: whole = 0 } = king.dot;
  expect(send(WorldTaskType.nanman, king, { ...rally, heroes: 6, troops: 9000 })).toBe(200);
  const [army] = worldOf(lord).armies.values();
  // Gathering and march, and a tenth of a second more, so that the fight is just over.
  clock.advance(1000 * (300 + army.seconds) + 100);
  // `king.dot` is changed in place by the fight; `whole` was read before it.
  const left = king.dot.trp ?? 0;
  expect([left < whole, report().fill?.[2]]).toEqual([true, formatCount(left)]);
  player.ask('WORLD_SCOUT_REQ', king.dot);
  const [{ fs = [] }] = report().armys ?? [];
  expect(fs.reduce((sum, { to = 0 }) => sum + to, 0)).toBe(left);
});

test.each([
  [
    'the lord',
    (army: number, { player }: Awaited<ReturnType<typeof caller>>) =>
      player.ask('TASK_INPUTORDER_REQ', { taskUUID: army, orderNumber: 2 }),
  ],
  [
    'a talent',
    (_army: number, { lord }: Awaited<ReturnType<typeof caller>>) => useSkill(lord, [String(TalentSkill.recallAll)]),
  ],
])('a rally that %s calls off before it sets out costs nothing', async (_who, callOff) => {
  const party = await caller();
  const { lord, nearest, send } = party;
  // An attack on a city ends the shield, so calling it off must also bring that back with its old
  // end.
  lord.gain([[Buffs.shield8Hours, 1]]);
  const has = () => [
    lord.count(Resources.order),
    lord.count(Resources.grain),
    shieldOf(lord),
    lord.deeds.count('orders', 0),
  ];
  const before = has();
  expect(
    send(
      WorldTaskType.city,
      nearest(
        ({ dot }) => dot.t === ViewDotType.playerCity && !!dot.lid && dot.lid !== worldOf(lord).alliance?.id && !dot.pt,
      ),
      rally,
    ),
  ).toBe(200);
  // Makes sure that sending has cost something; otherwise the comparison after the recall would
  // prove nothing.
  expect(has()).not.toEqual(before);
  const [{ id }] = worldOf(lord).armies.values();
  callOff(id, party);
  expect(has()).toEqual(before);
});

test('a rally whose foe goes while it gathers is called off, and costs nothing', async () => {
  const { player, lord, nearest, send, letters } = await caller();
  phases.start(lord, ActivityIds.DONGZHUO, { runs: 1000 });
  lord.items.set(Items.dongZhuoWine, 2);
  const { home, land, armies } = worldOf(lord);
  const summon = () => player.ask('DONGZHUO_CALL_REQ', { itemID: Items.dongZhuoWine, ...land.freeNear(home, 3) }).state;
  expect(summon()).toBe(200);
  const boss = nearest(({ dot }) => dot.t === ViewDotType.dongzhou);
  // The boss leaves after 1000 seconds, but the rally would gather for 1800.
  expect(boss.leavesAt).toBe(lord.now + 1000);
  const orders = lord.count(Resources.order);
  expect(send(WorldTaskType.dongzhuo, boss, { ...rally, ctime: 1800 })).toBe(200);
  clock.advance(800_000);
  // A refused summons uses up no wine: of two, one is left.
  expect([summon(), lord.count(Items.dongZhuoWine)]).toEqual([Reason.tooLate, 1]);
  // Now 1001 seconds have passed: the boss is gone, and the rally has not yet set out.
  clock.advance(201_000);
  expect([armies.size, lord.count(Resources.order) >= orders, letters(55).length]).toEqual([0, true, 1]);
});
