/*
 * Plays out the war for system cities through a player's requests and a clock moved by hand, then
 * compares answers, pushes, letters and what `warOf` holds. All tests but the one about battles of
 * others start from `besieger`, which puts the lord into an alliance, since `besiege` refuses
 * whoever has none. Several write straight into `city.dot` to set up guards, holder or wall. A new
 * holder must be written before the first request or arrival that creates the `Siege`, because its
 * constructor picks the defenders from `lid` once, while `nps` and `d` are read afresh with each
 * blow.
 */
import { expect, test, vi } from 'vitest';
import { sum } from '#common/text/decimals.ts';
import { clock } from '#engine/clock.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import { ArmyOrderKind } from '#modules/world/world/WorldEnums.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { TalentSkill } from '#resource/tables/src/ids/client.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { CityKind } from '#resource/tables/src/ids/world.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { drawDrop } from '../../../core/drops.ts';
import { Reason } from '../../../core/refuse.ts';
import { useSkill } from '../../avatar/talentSkills.ts';
import { allHeroes } from '../../hero/heroes.ts';
import { mailbox } from '../../mail/mailbox.ts';
import type { Place } from '../land/Place.ts';
import { shieldOf } from '../places.ts';
import { worldOf } from '../surroundings.ts';
import { Siege } from './Siege.ts';
import { warAt, warOf } from './warState.ts';

/**
 * Milliseconds, as `clock.advance` takes them; `lord.now`, `warAt` and the length of a march are
 * in seconds, hence the factor 1000 throughout.
 */
const hour = 3_600_000;

/** A member of an alliance before a great city that nobody holds. */
async function besieger() {
  const player = await Player.enter(server, 'rich');
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  const { lord } = server;
  const { systemCities } = worldOf(lord).land;
  // The cast drops `undefined`: were there no such city, the tests would fail as soon as they read
  // `city.dot`.
  const city = systemCities.find(
    ({ dot }) => !dot.lid && lord.tables.number('world_city', dot.s ?? 0, 'kind') === CityKind.ming,
  ) as Place;
  player.ask('WORLD_CITYACTLOAD_REQ');
  // Returns the first army in the lord's map, which is the new one only while no other is out.
  // Whoever sends a second army must let the first get home or leave the result unused.
  const send = (heroes = 1, troops = 2000) => {
    const sent = allHeroes(lord).slice(0, heroes);
    // Heroes 7 and 9 with 2000 troops each become `hids` "1:7;2:9", place before hero, and `htrp`
    // "7:2000;9:2000", hero before troops.
    const [hids, htrp] = [sent.map(({ id }, at) => `${at + 1}:${id}`), sent.map(({ id }) => `${id}:${troops}`)];
    const { x, y } = city.dot;
    const order = { type: WorldTaskType.theworld, x, y, hids: hids.join(';'), htrp: htrp.join(';') };
    player.ask('CITY_CREATETASK_REQ', order);
    return [...worldOf(lord).armies.values()][0];
  };
  return { player, lord, city, send };
}

/** Soldiers whom the defender has lost. */
const lostBy = ({ f = [] }: ReportRecord) => sum(...f.flatMap(({ defeF = [] }) => defeF.map(({ tl = 0 }) => tl)));

test('guards lack whom they have lost, also where they have won, and go with the third victory; each counts for quests', async () => {
  const { lord, city, send } = await besieger();
  const { nps: whole = 0 } = city.dot;
  const { seconds } = send(1, 9000);
  // The first blow falls on arrival and the next would come 8 seconds later, so 100 ms more shows
  // the state after exactly one battle.
  clock.advance(1000 * seconds + 100);
  const [{ record: defeat }] = warOf(lord).ownFights;
  expect([defeat.isuc, lostBy(defeat) > 0, city.dot.nps]).toEqual([0, true, whole - lostBy(defeat)]);
  // As long again for the way home, because the next army includes the same hero.
  clock.advance(1000 * seconds);
  send(6, 15_000);
  clock.advance(1000 * seconds);
  // Blows are 8 seconds apart, so each step shows one more of them. The three steps end before
  // relief called by the first of these blows could arrive, as that takes 60 seconds.
  const left = [0, 1, 2].map(() => {
    clock.advance(8000);
    return city.dot.nps;
  });
  // The fights are listed oldest first, so `slice(1)` leaves out the defeat.
  const victories = warOf(lord)
    .ownFights.slice(1)
    .map(({ record }) => record.isuc);
  // The wounded guards fight on with whom they have left. Say 3000 stand there in armies of 1000
  // and the defeat cost them 200: the first victory removes the other 800, leaving 2000, then
  // 1000, then 0. The defeat adds nothing to `plunder`, since `meet` returns before counting it.
  expect([left, victories, lord.deeds.count('plunder', 0)]).toEqual([[(2 * whole) / 3, whole / 3, 0], [1, 1, 1], 3]);
});

test('who takes a great city governs it, and gets what its governor is promised', async () => {
  const { player, lord, city, send } = await besieger();
  const { s = 0 } = city.dot;
  // Its guards have fallen, and its wall is about to.
  Object.assign(city.dot, { nps: 0, d: 1 });
  // With no guards and no holder the first blow goes to the wall. It takes a quarter of `durable`,
  // stops at 0 and so captures the city at once.
  send();
  clock.advance(900_000);
  const letters = player.pushes('MAIL_PUSH').flatMap(({ msgs }) => msgs ?? []);
  // Drawn with a chance fixed at 0, so that the expected goods are the same on each run.
  const att = drawDrop(lord.tables, lord.tables.number('world_city', s, 'prefectreward'), () => 0).map(([k, v]) => ({
    k,
    v,
  }));
  const name = lord.tables.text('world_city', s, 'name');
  // The push also carries letter 42 for the capture itself, so the governor's letter is looked for
  // among several.
  expect(letters).toContainEqual(expect.objectContaining({ tid: 44, fi: [name], att }));
});

test('to a city of the own alliance that his army guards a foe comes whom it beats, and the city stays', async () => {
  const { lord, city, send } = await besieger();
  Object.assign(city.dot, { lid: worldOf(lord).alliance?.id, nps: 0 });
  const wall = city.dot.d;
  // As the city is already held by his alliance, the army strikes neither guards nor wall but
  // stays on watch, where a foe may come after a pause of 600 seconds.
  send(6, 9000);
  clock.advance(2_700_000);
  const own = warOf(lord).reports.filter(({ aids }) => aids.includes(lord.record.id));
  // Here the foe is the attacker, and `isuc` speaks for the attacker: 0 means that the lord's army
  // has won. His merit comes from the foe's losses.
  expect([own.length > 0, own.every(({ record }) => !record.isuc), warOf(lord).merit > 0]).toEqual([true, true, true]);
  expect([city.dot.lid, city.dot.d]).toEqual([worldOf(lord).alliance?.id, wall]);
});

test('battles of others are told of once they are fought, have driven guards away, and are new in each war', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  player.ask('WORLD_CITYACTLOAD_REQ');
  const read = () => player.ask('WORLD_CITYREPORTLOAD_REQ', { c: 1, count: 0, size: 9 }).body.rvos ?? [];
  // The joined `fill` serves as a battle's identity when those of two wars are compared.
  const battles = () => read().map(({ fill = [] }) => fill.join());
  const { systemCities } = worldOf(lord).land;
  expect(read()).toEqual([]);
  clock.advance(2_400_000);
  const first = battles();
  for (const report of read()) {
    const { s = 0, nps = 0 } =
      systemCities.find(({ dot: { x, y } }) => x === report.tp?.x && y === report.tp.y)?.dot ?? {};
    // Holds because each of these cities was attacked once: its missing guards are then the losses
    // in that one report. `attackedBy` calls no relief that could fill the gap.
    expect(lord.tables.number('world_city', s, 'armynum') - nps).toBe(lostBy(report));
  }
  clock.advance(3_600_000);
  expect([first.length, battles().length]).toEqual([4, 4]);
  expect(battles().filter((battle) => first.includes(battle))).toEqual([]);
});

test('where his alliance holds every city, others take a few back as a war begins, but none while he is away', async () => {
  const { player, lord } = await besieger();
  const { alliance, land } = worldOf(lord);
  const cities = land.systemCities.filter(
    ({ dot }) => lord.tables.number('world_city', dot.s ?? 0, 'kind') !== CityKind.di,
  );
  for (const { dot } of cities) Object.assign(dot, { lid: alliance?.id, ln: alliance?.name, nps: 0 });
  // A function, so that the dots are read anew at each check.
  const lost = () => cities.filter(({ dot }) => dot.lid !== alliance?.id);
  player.leave();
  // The next war has just begun.
  clock.advance(5.1 * 3_600_000);
  const back = await Player.enter(server, 'rich');
  expect(lost()).toEqual([]);
  clock.advance(2 * 3_600_000);
  const letters = lord.of(mailbox).mails.filter(({ tid }) => tid === 43);
  expect([lost().length, letters.length]).toEqual([4, 4]);
  // No guards, but two armies: a siege takes at most the last two of the new holders as defenders.
  for (const { dot } of lost())
    expect(back.ask('WORLD_CITYBGLOAD_REQ', { cityId: dot.s ?? 0 }).body).toMatchObject({ nps: 0, armys: [{}, {}] });
});

// For 30 no citizen is found, so the league's made-up members defend. For 999 there is no league
// either: the constructor clears `lid` and brings the guards back, although `nps` was set to 0.
test.each([
  ['an alliance that knows only its comrades', 30, 30, { nps: 0, armys: [{}, {}] }],
  ['one that is no more', 999, undefined, { nps: expect.any(Number), armys: [] }],
])('whoever attacks a city of %s finds somebody to fight', async (_what, lid, holder, defence) => {
  const { player, city } = await besieger();
  Object.assign(city.dot, { lid, nps: 0 });
  const { body } = player.ask('WORLD_CITYBGLOAD_REQ', { cityId: city.dot.s ?? 0 });
  expect(body).toMatchObject(defence);
  expect((body.nps ?? 0) + (body.ztrps ?? 0)).toBeGreaterThan(0);
  // Only where nobody holds a city do clients let armies march on its guards.
  expect(city.dot.lid).toBe(holder);
});

test('nobody fights the wars that a lord has missed, or he would wait for them at his login', async () => {
  const { player } = await besieger();
  player.leave();
  // Set on the prototype, so that it also counts calls on sieges created later; the real method
  // still runs.
  const attacks = vi.spyOn(Siege.prototype, 'attackedBy');
  clock.advance(240 * 3_600_000);
  await Player.enter(server, 'rich');
  // Four is what a single war brought in the test on battles of others; wars made up for after ten
  // days would exceed it.
  expect(attacks.mock.calls.length).toBeLessThanOrEqual(4);
});

test('battles that are fought while the lord is away are dated then', async () => {
  const { player, lord, send } = await besieger();
  // In milliseconds, like the dates in a report. The first blow falls on arrival, so this is also
  // when the battle should be dated, not the login 40 minutes later.
  const arrives = clock.date() + 1000 * send().march.left;
  player.leave();
  clock.advance(2400_000);
  await Player.enter(server, 'rich');
  const own = warOf(lord).reports.find(({ record }) => record.sn === lord.record.n)?.record;
  expect([own?.st, own?.f?.[0]?.t].map((date) => Math.abs((date ?? 0) - arrives) <= 1)).toEqual([true, true]);
});

test.each([
  [1, 'he has fought for it', 1],
  [2, 'he has fought for another one', 0],
])('alliance %d shares its reward with a member if %s in that war', async (lid, _why, letters) => {
  const { player, lord, send } = await besieger();
  // He must quit first, as `besieger` has already put him into an alliance.
  const join = (id: number) => {
    player.ask('LEAGUE_QUIT_REQ');
    player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: id });
  };
  join(1);
  const { seconds } = send(6, 9000);
  clock.advance(1000 * (seconds + 1));
  expect(warOf(lord).merit).toBeGreaterThan(0);
  // `meet` has noted alliance 1 in `foughtFor`. With `lid` 1 he leaves and returns, which costs
  // him nothing; with 2 his alliance at the war's end is one he hasn't fought for.
  join(lid);
  clock.advance(1000 * (warAt(lord.now, lord.realm).end - lord.now) + 100);
  expect(lord.of(mailbox).mails.filter(({ tid }) => tid === 41)).toHaveLength(letters);
});

test('who plays as a war ends can claim the reward for his merit at once', async () => {
  const { player, lord } = await besieger();
  warOf(lord).merit = 100_000;
  clock.advance(1000 * (warAt(lord.now, lord.realm).end - lord.now) + 100);
  expect(player.pushes('WORLD_CITYWARACT_PUSH').at(-1)).toMatchObject({ cd: 0, prs: 1 });
  expect(player.ask('WORLD_CITYGETREWARD_REQ', { type: 1 }).state).toBe(200);
});

test('he reads of his own fights for a day, or until a day after his return', async () => {
  const { player, send } = await besieger();
  const { seconds } = send();
  player.leave();
  const readAfter = async (hours: number) => {
    clock.advance(hours * hour);
    const back = await Player.enter(server, 'rich');
    const { meb = 0 } = back.ask('WORLD_CITYACTLOAD_REQ').body;
    const { rvos = [] } = back.ask('WORLD_CITYREPORTLOAD_REQ', { c: 3, count: 0, size: 9 }).body;
    back.leave();
    return [meb > 0, rvos.length > 0];
  };
  // The day runs from his first return and isn't renewed by the second: 23 hours later he can
  // still read, but 23 + 2 = 25 hours are too many. The calls must run in this order, as each
  // moves the clock on.
  const read = [await readAfter(40 + seconds / 3600), await readAfter(23), await readAfter(2)];
  expect(read).toEqual([
    [true, true],
    [true, true],
    [false, false],
  ]);
});

test('an army that comes when the war is over brings back its orders and the peace shield, and a letter says why', async () => {
  const { lord, city, send } = await besieger();
  lord.gain([[Buffs.shield8Hours, 1]]);
  // The moment at which the shield ends, not the time left, so that it can be compared after the
  // march.
  const [orders, peace] = [lord.record.shas, lord.now + shieldOf(lord)];
  const army = send();
  expect(shieldOf(lord)).toBe(0);
  Object.assign(warOf(lord), { isOn: false });
  // Twice the way, out and back, and a second to spare.
  clock.advance(2000 * army.seconds + 1000);
  const fi = [lord.tables.text('world_city', city.dot.s ?? 0, 'name')];
  expect([lord.of(mailbox).mails[0], lord.record.shas, lord.now + shieldOf(lord)]).toEqual([
    expect.objectContaining({ tid: 54, fi }),
    orders,
    peace,
  ]);
});

test('an army that would come between two wars is refused, and its lord keeps his peace shield', async () => {
  const { player, lord, city, send } = await besieger();
  const [{ id }] = allHeroes(lord);
  const { seconds } = send();
  // Sent just to learn how long the march takes. The shield is gained afterwards, since setting
  // out against a city that isn't an ally's ends it.
  useSkill(lord, [String(TalentSkill.recallAll)]);
  lord.gain([[Buffs.shield8Hours, 1]]);
  const order = () => {
    const { x, y } = city.dot;
    return player.ask('CITY_CREATETASK_REQ', { type: WorldTaskType.theworld, x, y, hids: `1:${id}`, htrp: `${id}:9` })
      .state;
  };
  const { start, end } = warAt(lord.now, lord.realm);
  // Arrival falls 5 seconds after the war's end. With `end` 5000, a march of 300 and `now` 1000
  // the clock moves 3705 seconds to 4705, and 4705 + 300 = 5005. The war is still on when he asks,
  // hence `noCityWar`.
  clock.advance(1000 * (end - seconds - lord.now + 5));
  const orders = lord.record.shas;
  expect([order(), lord.record.shas, shieldOf(lord) > 0]).toEqual([Reason.noCityWar, orders, true]);
  // Now arrival falls 5 seconds after the next war begins, an hour after the last one began, so
  // the order is accepted.
  clock.advance(1000 * (start + 3600 - seconds - lord.now + 5));
  expect(order()).toBe(200);
  // With haste it would come between them, too.
  const [{ id: taskUUID }] = worldOf(lord).armies.values();
  const hurry = { taskUUID, orderNumber: ArmyOrderKind.speedUp, costItem: Items.marchSpeed25, ifbuy: 0 } as const;
  lord.items.set(Items.marchSpeed25, 1);
  // Less time on the way would mean arriving before that start, and as no war is on now the reason
  // is `beforeCityWar`. The refusal must come before the item is spent.
  expect([player.ask('TASK_INPUTORDER_REQ', hurry).state, lord.count(Items.marchSpeed25)]).toEqual([
    Reason.beforeCityWar,
    1,
  ]);
});

test('who is beaten at a city reads so, and those who hold it lack whom they have lost', async () => {
  const { player, lord, city, send } = await besieger();
  Object.assign(city.dot, { lid: 30, nps: 0 });
  const standing = () => player.ask('WORLD_CITYBGLOAD_REQ', { cityId: city.dot.s ?? 0 }).body.ztrps ?? 0;
  const before = standing();
  const { seconds } = send();
  clock.advance(1000 * seconds + 100);
  const fi = [lord.tables.text('world_city', city.dot.s ?? 0, 'name')];
  expect(lord.of(mailbox).mails[0]).toMatchObject({ tid: 46, fi });
  // The beaten army has left the siege, so `ztrps` counts the holders alone, with the first of
  // them weakened.
  expect(standing()).toBeLessThan(before);
});

test('the map shows present names, and only a member governs a city of his alliance', async () => {
  const { player, lord, city } = await besieger();
  const { alliance } = worldOf(lord);
  Object.assign(city, { governor: lord });
  // A stale name in the dot: the answer must show the alliance's present one instead.
  Object.assign(city.dot, { lid: alliance?.id, ln: 'Once' });
  const { x, y } = worldOf(lord).home;
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  player.ask('WORLD_ARROUNDDOT_REQ', { x, y });
  const governed = () => {
    const { ln, orn } = player.ask('WORLD_LOADDOT_REQ', { x: city.dot.x, y: city.dot.y }).body.dot ?? {};
    return [ln, orn];
  };
  expect(governed()).toEqual([alliance?.name, lord.record.n]);
  player.ask('LEAGUE_QUIT_REQ', {});
  const own = player.pushes('VIEWDOT_PUSH').filter(({ v }) => v.qq === lord.record.id);
  // Exactly one push about his own city, now without an alliance name.
  expect(own.map(({ v }) => v.ln)).toEqual([undefined]);
  expect(governed()).toEqual([alliance?.name, undefined]);
});
