/*
 * Plays through wars between alliances on a test clock: each test lets `leader` set up a lord,
 * begins wars directly through `wars`, and moves time with `clock.advance`. What comes of them is
 * read partly from the answers and pushes a client would get, partly from the server's own state,
 * such as `halls` and `worldOf(lord)`. The times to advance follow from calling.ts: a rally
 * gathers for 150 s and marches for 40 s each way, a lone attack marches for 150 s each way. A war
 * leaves the hall when its march reaches the target, so what a test reads of a war it must ask for
 * before then.
 */
import { expect, test } from 'vitest';
import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { leader } from '#tests/support/leader.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { levelOf } from '../../build/city.ts';
import { personOf } from '../../chat/people.ts';
import { wall } from '../../city/wall.ts';
import { powerOfMadeUp } from '../../fight/battle/lineUps.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { allHeroes, sheetOf } from '../../hero/heroes.ts';
import { mailbox } from '../../mail/mailbox.ts';
import { distance, isNeighbourCity } from '../../world/land/Place.ts';
import { worldOf } from '../../world/surroundings.ts';
import { visits } from '../../world/visitors.ts';
import { membersAtHome } from '../allies.ts';
import { leaguesOf } from '../leagues.ts';
import { enter, leagueOf, leave } from '../membership.ts';
import { wars } from './calling.ts';
import { halls } from './War.ts';

/**
 * `clock.advance` counts in milliseconds, while the wars, the agenda and `cd` count in seconds.
 */
const second = 1000;

// The second column serves the title alone. The last two choose the lord and his alliance, so that
// the same steps run with allies who live near and with allies who do not.
test.each([
  ['besieged', 'in whose alliance nobody lived nearby', 'rich1', 30],
  ['attacked', 'in whose alliance nobody lived nearby', 'rich1', 30],
  ['attacked', 'who lives far off', 'mid1', 1],
] as const)(
  'a member who is %s, %s, lives where the war camp says; who guards him fights, and reads how it went',
  async (war, _who, account, alliance) => {
    const { player, lord, send } = await leader(account, alliance);
    // Starts the war at once instead of waiting for the rounds of `keepBusy`. It is synchronous,
    // so the war camp lists the war in the next request.
    wars[war](lord);
    const listed = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars ?? [];
    const [{ wid, cd = 0, tx = 0, ty = 0, did, sn, dn = '', sC = '' }] = listed();
    const city = worldOf(lord).land.at({ x: tx, y: ty });
    expect(player.ask('WORLD_LOADDOT_REQ', { x: tx, y: ty }).body.dot).toMatchObject({
      t: 1,
      qq: did,
      n: dn,
      lid: alliance,
    });
    expect(city && send(WorldTaskType.garrison, city, { heroes: 6, troops: 25_000 })).toBe(200);
    // Stops one second before the present phase ends. For a lone attack that is the last moment to
    // look, as the war is deleted when its march arrives.
    clock.advance((cd - 1) * second);
    expect(
      listed()
        .find((each) => each.wid === wid)
        ?.dwms?.at(-1)?.aid,
    ).toBe(lord.record.id);
    // A lone attack arrives after the one second that was left. A rally only sets out then and
    // marches 40 s more, so 41 s are needed and 50 are enough for both.
    clock.advance(50 * second);
    // The report has to name both sides just as the war camp did: attacker first, then defender,
    // and the attacker's alliance under `sln`.
    const told = { tid: 293, fill: [sn, dn], rc: 2, ln: leagueOf(lord)?.alliance.name, sln: sC };
    expect(lord.of(mailbox).reports).toContainEqual(expect.objectContaining(told));
  },
);

test.each([
  ['besieged', 3],
  ['attacked', 1],
] as const)(
  'the lord’s five best heroes beat all by whom an ally is %s, and lose a quarter at most, ten times in a row',
  async (war, foes) => {
    const { player, lord, send } = await leader('mid1');
    const best = sortedBy(allHeroes(lord), (hero) => -sheetOf(lord, hero).score).slice(0, 5);
    // Heroes go as `place:id` with places from 1, joined by semicolons; the soldiers below go as
    // `id:number`. Both strings must name the same heroes.
    const hids = best.map(({ id }, at) => `${at + 1}:${id}`).join(';');
    const htrp = best.map(({ id }) => `${id}:25000`).join(';');
    for (let turn = 0; turn < 10; turn++) {
      wars[war](lord);
      // `attackers` is the live array of the war. For a siege it holds one party here and gets the
      // others after 25 s and 50 s, so its length is read after the clock has moved.
      const [{ target, attackers }] = lord.of(halls).wars.values();
      expect(send(WorldTaskType.garrison, target, { hids, htrp })).toBe(200);
      const [army] = worldOf(lord).armies.values();
      // Emptied in each turn, so that the count below covers this turn's battles alone.
      lord.of(mailbox).reports = [];
      clock.advance(200 * second);
      // One army stands guard and `meetGuards` lets each attacker fight it, so three besiegers
      // give three reports. The turn is in the array to show in a failure which of the ten went
      // wrong.
      expect([turn, attackers.length, lord.of(mailbox).reports.length]).toEqual([turn, foes, foes]);
      expect([army.state, army.soldiers > 0.75 * army.came]).toEqual([TaskState.garrison, true]);
      player.ask('TASK_INPUTORDER_REQ', { taskUUID: army.id, orderNumber: 2 });
      // Lets both sides get home before the next turn: a lone attacker is back 300 s after his
      // start, a siege after 230 s, and 400 s have passed by now. An army still on the map would
      // come first in `armies` and be taken for the new one.
      clock.advance(200 * second);
    }
  },
);

test('an ally calls a rally against the nearest chief who stays and whom allies beat alone, but whom the lord does not attack himself', async () => {
  const { player, lord, send } = await leader('rich1', 50);
  const { land, home } = worldOf(lord);
  const chiefs = land.around(home, 20).filter(({ dot }) => dot.t === ViewDotType.rebelBoss);
  // The negative distance puts the farthest chief first. If he is chosen in the end, it is because
  // he can be beaten, not because he is near.
  const [last, ...others] = sortedBy(chiefs, ({ dot }) => -distance(dot, home));
  const strongest = Number(lord.tables.rows('world_head').at(-1)?.id);
  // Gives each chief near by the last row of `world_head`, so that `weakerChief` finds none whom
  // the allies beat.
  for (const { dot } of chiefs) dot.tid = strongest;
  // Each call tries to begin another rally and then lists the targets of the wars in the hall. An
  // empty list therefore means that no call so far has found a target.
  const targets = () => {
    wars.rally(lord);
    return [...lord.of(halls).wars.values()].map(({ target }) => target);
  };
  expect([others.length > 0, targets()]).toEqual([true, []]);
  last.dot.tid = 1;
  const { leavesAt = 0 } = last;
  // A chief has to stay longer than the rally gathers and marches, 150 + 40 = 190 s. With 180 s
  // left he is passed over, though he is now weak enough.
  last.leavesAt = lord.now + 180;
  expect(targets()).toEqual([]);
  last.leavesAt = leavesAt;
  // The lord's own rally makes this chief one of those in `takenBy`, and the allies leave him
  // alone until the army is called off below.
  const own = send(WorldTaskType.rebelboss, last, { warType: CityWarType.Combin, ctime: 300, acker: 1 });
  expect([own, targets()]).toEqual([200, []]);
  const [{ id }] = worldOf(lord).armies.values();
  player.ask('TASK_INPUTORDER_REQ', { taskUUID: id, orderNumber: 2 });
  expect(targets()).toEqual([last]);
});

test('who leaves the alliance before he has joined an ally’s rally does not come', async () => {
  const { lord } = await leader('mid1', 1);
  // Has to be read before the rally begins, because those who are called no longer count as being
  // at home.
  const [strongest] = membersAtHome(lord);
  wars.rally(lord);
  const [league, { neighbour }] = [leagueOf(lord), strongest];
  const member = league?.members.get(neighbour?.id ?? 0);
  if (league && member) leave(league, member);
  // The three who join are due after 25, 50 and 75 s. At 100 s each has been checked for
  // membership, and the rally still gathers.
  clock.advance(100 * second);
  const [{ attackers }] = lord.of(halls).wars.values();
  // Four are called. The one who left goes home at his turn instead of joining, which leaves
  // three.
  expect([attackers.length, attackers.some((party) => party.lord.id === member?.id)]).toEqual([3, false]);
  // The first value proves that the member was found: without it, `leave` would have been skipped
  // unnoticed.
  expect([!!member, strongest.away]).toEqual([true, undefined]);
});

test.each([
  ['whose lords live all around', undefined],
  ['that has no city near by', 30],
])('the war camp and the marches name an alliance %s as it is called now', async (_where, alliance) => {
  const { player, lord } = await leader('rich1', alliance);
  const name = leagueOf(lord)?.alliance.name;
  // None of the three needs the clock to move, so each call of `fight` adds three wars and none
  // ends in between.
  const fight = () => [wars.attack, wars.attacked, wars.besieged].forEach((begin) => void begin(lord));
  const load = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars ?? [];
  fight();
  visits.attack(lord);
  // Three from `fight` and one from the visitor. After the new name a second `fight` brings the
  // list to seven, so that both older and newer wars are checked.
  expect(load()).toHaveLength(4);
  player.ask('LEAGUE_WAR_WIN_REQ', { st: 1 });
  player.ask('LEAGUE_RENAME_REQ', { nm: 'Steel Cats' });
  const [{ wars: told = [] } = {}] = player.pushes('LEAGUE_WAR_UPDATE_PUSH');
  expect(told.map(({ sC, dC }) => [sC, dC].includes('Steel Cats'))).toEqual([true, true, true, true]);
  fight();
  const listed = load();
  const marches = [...worldOf(lord).marches.values()].map(({ record }) => record);
  expect([listed.length, marches.length > 0]).toEqual([7, true]);
  // Searches the whole text of the records, so that the old name is found in whatever field it may
  // linger.
  expect(JSON.stringify([told, listed, marches])).not.toContain(name);
});

test('neighbours take turns to march on allies: no city stands empty all the time', async () => {
  const { player, lord } = await leader('mid1');
  const attackers = [1, 2, 3].map(() => {
    wars.attacked(lord);
    const sid = player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.[0]?.sid;
    // A lone attacker is away for 2 × 150 = 300 s. After 310 s he could march again, but `rested`
    // puts him behind those with an earlier `backAt`, so a new one comes in each turn.
    clock.advance(310 * second);
    return sid;
  });
  expect(new Set(attackers).size).toBe(3);
});

test('foes attack different allies, and whose army is out is not shown as a defender', async () => {
  const { player, lord } = await leader('mid1');
  wars.rally(lord);
  wars.attacked(lord);
  wars.besieged(lord);
  const [{ sid: chief }, ...attacks] = player.ask('LEAGUE_LOAD_WARS_REQ').body.wars ?? [];
  // The target of the first attack is in the hall when the second begins, and `unguarded` leaves
  // it out. Hence two attacks meet two defenders.
  expect(new Set(attacks.map(({ did }) => did)).size).toBe(2);
  const defenders = attacks.flatMap(({ dwms = [] }) => dwms.map(({ aid }) => aid));
  expect([defenders.length > 0, defenders.includes(chief ?? 0)]).toEqual([true, false]);
});

test('who comes to a rally that has left reads so, and has his orders back', async () => {
  const { player, lord, letters, send } = await leader();
  wars.rally(lord);
  // One second before the rally sets out it can still be joined. The army is on its way when the
  // leader leaves, finds him gone and turns back through `comeTooLate`.
  clock.advance(149 * second);
  const [{ wid, tx = 0, ty = 0 }] = player.ask('LEAGUE_LOAD_WARS_REQ').body.wars ?? [];
  const orders = lord.count(Resources.order);
  const chief = worldOf(lord).land.at({ x: tx, y: ty });
  const join = { warType: CityWarType.Combin, acker: 0, warId: wid } as const;
  expect(chief && send(WorldTaskType.rebelboss, chief, join)).toBe(200);
  expect(lord.count(Resources.order)).toBeLessThan(orders);
  clock.advance(300 * second);
  expect([lord.count(Resources.order) >= orders, letters(54).length]).toEqual([true, 1]);
});

test.each([1, 6, 30])(
  'the members of alliance %d live round a lord also after a move, and what it has built stands',
  async (id) => {
    const { player, lord } = await leader('mid1', id);
    const built = () => player.ask('LEAGUE_LOAD_BUILD_REQ').body.builds;
    const before = built();
    for (let move = 0; move < 4; move++) {
      expect(player.ask('CITY_MIGRATE_REQ', { type: 0, ifBuy: 1 }).state).toBe(200);
      wars.rally(lord);
      const [{ sid, sx = 0, sy = 0 }] = player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.slice(-1) ?? [{}];
      const { home, land } = worldOf(lord);
      expect(distance(home, { x: sx, y: sy })).toBeLessThan(30);
      // Exactly one place may carry the leader's id: his city moves along with the lord and leaves
      // no second one behind.
      expect([...land.places].filter(({ dot }) => dot.qq === sid)).toHaveLength(1);
      // Long enough for the rally to gather, march and return, 150 + 40 + 40 = 230 s, so that its
      // members are at home for the next move.
      clock.advance(300 * second);
    }
    expect(built()).toEqual(before);
  },
);

test('where enough allies live round a lord, no others settle', async () => {
  const { lord } = await leader('mid1');
  const cities = () => [...worldOf(lord).land.places].filter(isNeighbourCity);
  // The list is taken before the rally because calling one runs `bringAllies`, which is where new
  // cities would show up.
  const before = cities();
  wars.rally(lord);
  expect(cities()).toEqual(before);
});

test.each([
  ['on its way to a rally', 0],
  ['from a rally that gathers', 140],
])('who has called his army back %s can join it again, and has its orders and grain back', async (_when, seconds) => {
  const { player, lord, send } = await leader();
  const { armies } = worldOf(lord);
  wars.rally(lord);
  const war = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.[0] ?? refuse(0);
  const chief = worldOf(lord).land.at({ x: war().tx ?? 0, y: war().ty ?? 0 }) ?? refuse(0);
  const join = () => send(WorldTaskType.rebelboss, chief, { warType: CityWarType.Combin, acker: 0, warId: war().wid });
  // The calls run from left to right: the first sets `war.own`, which makes the second fail. The
  // two armies are the leader's and the lord's, as nobody else joins before 25 s.
  expect([join(), join(), war().swms?.length]).toEqual([200, Reason.alreadyDone, 2]);
  clock.advance(seconds * second);
  const [army] = armies.values();
  expect(army.state).toBe(seconds ? TaskState.waitbattle : TaskState.go);
  // Without the lord's own army. Counted after the wait, since allies have joined by 140 s.
  const others = (war().swms?.length ?? 0) - 1;
  // Ends in `turnBack` in both cases, through the callback of `setOut` on the way or of `stayAs`
  // at the leader's. It clears `war.own`, without which the second `join` would be refused.
  army.goHome();
  const [orders, grain] = army.spoils;
  expect([orders, grain[0]]).toEqual([[Resources.order, 10], Resources.grain]);
  // The length is read before `join` runs, so it shows the rally without the lord.
  expect([war().swms?.length, join()]).toEqual([others, 200]);
});

test('who has joined the rally of a member who leaves the alliance has his army and its price back', async () => {
  const { player, lord, send, letters } = await leader('rich1', 30);
  wars.rally(lord);
  const load = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars ?? [];
  const [{ wid, sid = 0, sn, tx = 0, ty = 0 }] = load();
  const orders = lord.count(Resources.order);
  const chief = worldOf(lord).land.at({ x: tx, y: ty }) ?? refuse(0);
  expect(send(WorldTaskType.rebelboss, chief, { warType: CityWarType.Combin, acker: 0, warId: wid })).toBe(200);
  // The rally still gathers after 60 s, so the leader leaves before anything has been fought.
  clock.advance(60 * second);
  const [league, member] = [leagueOf(lord), leagueOf(lord)?.members.get(sid)];
  if (league && member) leave(league, member);
  expect(load().map((war) => war.sid)).not.toContain(sid);
  clock.advance(60 * second);
  // Unlike an army that has fought, this one gives back its full price: the count of orders is
  // exactly the one from before it was sent.
  expect([worldOf(lord).armies.size, lord.count(Resources.order)]).toEqual([0, orders]);
  expect(letters(60).map(({ fi }) => fi)).toEqual([[sn]]);
});

test('who changes his alliance finds the wars of the new one only', async () => {
  const { player, lord } = await leader();
  wars.rally(lord);
  const count = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.length;
  expect(count()).toBe(1);
  player.ask('LEAGUE_QUIT_REQ');
  const next = leaguesOf(lord.realm).get(30) ?? refuse(0);
  enter(next, personOf(lord), lord.now);
  expect(count()).toBe(0);
});

test('members send armies to who calls for help, as many as his wall has room for', async () => {
  const { player, lord } = await leader('mid1');
  visits.attack(lord);
  const call = () =>
    player.ask('CHAT_TEXT_SHARE_REQ', { cid: ChatChannel.LEAGUE, tid: 79, fill: ['Foe'], svo: '{"wid":1}' }).state;
  expect(call()).toBe(200);
  // Comes from the table for the level of the lord's wall, and has nothing to do with the `room`
  // of War.ts, which limits the sides of a rally.
  const room = lord.tables.number('build_wall', levelOf(lord, Buildings.cityWall), 'helpdefen');
  const helpers = () => player.ask('CITY_LOAD_REQ').body.h ?? [];
  expect([helpers().length, helpers().at(-1)?.st]).toEqual([room, TaskState.go]);
  const war = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.find(({ did }) => did === lord.record.id);
  // One more than the helpers, for the lord's own army, which defends as well.
  expect([war()?.dwms?.length, war()?.dgn]).toEqual([room + 1, room + 1]);
  clock.advance(60 * second);
  const { or = [] } = player.ask('BUILD_LOAD_CASTLE_REQ').body;
  expect(or).toHaveLength(room + 1);
  // The war camp lists the same armies, each with its lord's level and its own power, not with all that he has.
  const { dwms = [] } = war() ?? {};
  expect(dwms.map(({ aid, lv, tsc }) => [aid, lv, tsc])).toEqual(or.map(({ v: { aid, lv, tsc } }) => [aid, lv, tsc]));
  const [{ aid, lv, tsc = 0, taskId }] = dwms.slice(-1);
  const member = leagueOf(lord)?.members.get(aid)?.person();
  expect([lv, tsc > 0 && tsc < 0.5 * (member?.power ?? 0)]).toEqual([member?.level, true]);
  expect(player.ask('WORLD_LOADARMY_REQ', { warId: taskId, rid: aid, wt: WorldTaskType.city }).body.tn).toBe(
    member?.name,
  );
  // A second call while the places are full must not bring anybody else.
  call();
  expect(helpers()).toHaveLength(room);
  player.ask('LEAGUE_QUIT_REQ');
  expect(lord.of(wall).helpers).toHaveLength(1);
});

test('nobody can join an army that attacks a city alone', async () => {
  const { player, lord, send } = await leader();
  const { land, home, alliance } = worldOf(lord);
  const city = land.nearest(home, (place) => isNeighbourCity(place) && place.dot.lid !== alliance?.id);
  expect(city && send(WorldTaskType.city, city, { warType: CityWarType.Single, acker: 1 })).toBe(200);
  const war = player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.find(({ sid }) => sid === lord.record.id);
  expect([war?.swms?.length, war?.sgn]).toEqual([1, 1]);
});

test('the war camp names the power of those who come: a quarter of the soldiers has half of it', async () => {
  const { player, lord, send } = await leader();
  const { land, home } = worldOf(lord);
  let whole = 0;
  // The visitor's army passes through this function before it marches: its full power is noted,
  // then a copy with a quarter of each unit's soldiers is sent.
  visits.attack(lord, 60, (army) => {
    whole = powerOfMadeUp(army);
    return { ...army, units: army.units.map((unit) => ({ ...unit, trp: unit.trp / 4 })) };
  });
  const [hero] = allHeroes(lord);
  const [{ trp }] = lordArmy(lord, `1:${hero.id}`).units;
  const city =
    land.nearest(home, (place) => isNeighbourCity(place) && !place.dot.lid && !place.shieldEnds) ?? refuse(0);
  const order = { warType: CityWarType.Single, acker: 1, troops: Math.floor(trp / 4) } as const;
  expect(send(WorldTaskType.city, city, order)).toBe(200);
  const named = player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.map(({ swms }) => swms?.[0].tsc ?? 0) ?? [];
  // Pairs by position: the visitor's war has to be listed before the lord's own, as `whole`
  // belongs to the first and the hero's score to the second.
  const shares = [whole, sheetOf(lord, hero).score].map((power, at) => named[at] / power);
  // `toBeCloseTo` allows a difference below 0.005, which leaves space for the soldiers lost by
  // rounding down a quarter.
  for (const share of shares) expect(share).toBeCloseTo(0.5);
});

test('a chief of rebels who falls to a rally counts for the activity of the alliance', async () => {
  const { player, lord, send } = await leader();
  const counted = () => player.ask('LEAGUE_LOAD_REQ').body.vo?.ms?.find(({ id }) => id === 7)?.ti ?? 0;
  const { land, home } = worldOf(lord);
  const chief = land.nearest(home, ({ dot }) => dot.t === ViewDotType.rebelBoss);
  const before = counted();
  const [ctime] = lord.tables.text('world_init', 'encircleTime', 'value').split(',').map(Number);
  const call = { warType: CityWarType.Combin, acker: 1, ctime, heroes: 6, troops: 25_000 } as const;
  expect(chief && send(WorldTaskType.rebelboss, chief, call)).toBe(200);
  clock.advance(3600 * second);
  expect(counted()).toBe(before + 1);
});

test('the mark at the war camp goes with the last battle of its kind', async () => {
  const { player, lord } = await leader();
  wars.rally(lord);
  clock.advance(60 * second);
  // Begins 60 s after the first and so arrives 60 s after it. When the first is deleted, `setOut`
  // still finds a war of the same kind and sends no `r: 0`.
  wars.rally(lord);
  const isOpen = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.some(({ t }) => t === CityWarType.Combin);
  const marks: number[] = [];
  while (isOpen()) {
    // Checked while a rally is still open, on the marks gathered so far. The 0 may come only in
    // the step that ends the last one, after which the loop stops.
    expect(marks).not.toContain(0);
    clock.advance(10 * second);
    marks.push(...player.pushes('LEAGUE_WAR_RED_PUSH').flatMap(({ t, r }) => (t === CityWarType.Combin ? r : [])));
  }
  expect(marks.at(-1)).toBe(0);
});
