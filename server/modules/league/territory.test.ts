/*
 * Plays out the life of alliance buildings on the map: placing, building, guarding, siege, tearing
 * down, gathering and the strikes of towers. Most tests enter as a leader, place or find a
 * building, send an army or call `beset`, `raise` or `pullDown` directly, and then move the clock.
 * What follows is read from the dots, letters, reports and pushes. The spans by which the clock
 * moves are chosen to fall before or after a certain arrival or end, so changing a duration in the
 * rules can upset them.
 */
import { expect, test } from 'vitest';
import { toNumbers } from '#common/cells/pairs.ts';
import { formatCount } from '#common/text/numbers.ts';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { phases } from '../activity/phases.ts';
import { News } from '../chat/news.ts';
import { social } from '../chat/social.ts';
import { fight } from '../fight/battle/fight.ts';
import { mailbox } from '../mail/mailbox.ts';
import { weakerThan } from '../world/foes.ts';
import { isNeighbourCity, type Place } from '../world/land/Place.ts';
import { armyOf } from '../world/neighbours.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { buildingsOf } from './buildings.ts';
import { LogLine } from './League.ts';
import { leaguesOf } from './leagues.ts';
import { leagueOf } from './membership.ts';
import { beset, pullDown, raise } from './sites.ts';

const second = 1000;

/** Places a building of a row beside the fort, or on land that belongs to nobody. */
function place({ player, lord, building }: Awaited<ReturnType<typeof leader>>, type: number, tid: number): Place {
  const { land, home } = worldOf(lord);
  // A fort is sought up to 30 tiles from home. Other buildings are sought within 6 tiles of the
  // fort, so one must stand before they are placed.
  const [near, reach] = type === ViewDotType.fort ? [home, 30] : [building(ViewDotType.fort).dot, 6];
  // The request is the trial itself: the first tile that answers 200 already holds the building,
  // and the search must stop there.
  for (let x = near.x - reach; x < near.x + reach; x++)
    for (let y = near.y - reach; y < near.y + reach; y++)
      if (player.ask('LEAGUE_PLACE_BUILD_REQ', { x, y, tid, type }).state === 200) return land.at({ x, y }) as Place;
  throw new Error('There is no room');
}

test('who comes too late to help build reads so, and has his orders back', async () => {
  const lead = await leader();
  const fort = place(lead, ViewDotType.fort, 102);
  const orders = lead.lord.count(Resources.order);
  expect(lead.send(WorldTaskType.leagueBuildCreate, fort)).toBe(200);
  expect(lead.lord.count(Resources.order)).toBeLessThan(orders);
  // Set by hand, past `finish`, which would have sent the crews home. So the army is still on its
  // way and learns only on arrival that the work is done.
  Object.assign(fort.dot, { cpl: 1 });
  clock.advance(1200 * second);
  expect([lead.lord.count(Resources.order) >= orders, lead.letters(54).map(({ fi }) => fi)]).toEqual([
    true,
    [['River Fort']],
  ]);
});

test.each([1, 30])(
  'alliance %d is no neighbour, yet has its buildings, and all that needs a fort works',
  async (id) => {
    const { player, lord, building } = await leader('mid1', id);
    const { builds = [] } = player.ask('LEAGUE_LOAD_BUILD_REQ').body;
    expect(builds.map(({ type, complete }) => [type, complete])).toEqual(
      expect.arrayContaining([6, 8].map((type) => [type, 1])),
    );
    const { x, y } = building(ViewDotType.fort).dot;
    expect(player.ask('WORLD_LOADDOT_REQ', { x, y }).body.dot).toMatchObject({ t: 6, lid: id });
    expect(player.ask('INVADE_OPEN_REQ').state).toBe(200);
    expect(lord.realm.lasting(lord)).toEqual(
      expect.arrayContaining(toNumbers(lord.tables.text('league_init', 'addBuff', 'value'), ';')),
    );
  },
);

test('what one player’s alliance builds stands for the others as well, from when it is finished until it is torn down', async () => {
  const lead = await leader();
  const { lord: other } = await leader('rich2');
  const has = () => buildingsOf(other).some(({ dot }) => dot.tid === 103);
  const fort = place(lead, ViewDotType.fort, 103);
  expect(has()).toBe(false);
  // No army of the lord is sent, so made-up members build. One alone needs 300 seconds once it is
  // there; the rest is room for its march.
  clock.advance(900 * second);
  expect([fort.dot.cpl, has()]).toEqual([1, true]);
  expect(lead.player.pushes('CHAT_MSG_PUSH').flatMap(({ msgs = [] }) => msgs)).toContainEqual(
    expect.objectContaining({ temp: News.built, f: [lead.lord.tables.text('league_fort', 103, 'name')] }),
  );
  lead.player.ask('LEAGUE_DISMANTLE_BUILD_REQ', { bid: fort.dot.lbid ?? 0 });
  // Tearing down takes effect 120 seconds after the order, so 125 are enough.
  clock.advance(125 * second);
  expect(has()).toBe(false);
});

test('the map and the alliance’s list tell alike how far a building is', async () => {
  const lead = await leader();
  const { dot } = place(lead, ViewDotType.fort, 103);
  const onMap = () => lead.player.ask('WORLD_LOADDOT_REQ', { x: dot.x, y: dot.y }).body.dot?.pg ?? 0;
  clock.advance(60 * second);
  const before = onMap();
  clock.advance(20 * second);
  const { builds = [] } = lead.player.ask('LEAGUE_LOAD_BUILD_REQ').body;
  // Read without moving the clock after the list was asked for, or the two figures could differ by
  // what was built in between.
  const progress = onMap();
  expect([before > 0, progress > before]).toEqual([true, true]);
  expect(builds).toContainEqual(expect.objectContaining({ id: dot.lbid, progress }));
});

test('the event of the builders speeds up what is being built, until it ends', async () => {
  const lead = await leader();
  // Ended first, in case it is already running: the speed measured next must be the plain one.
  phases.end(lead.lord, ActivityIds.LEAGUEBUILD_ACT);
  const fort = place(lead, ViewDotType.fort, 103);
  clock.advance(60 * second);
  const speed = fort.dot.sp ?? 0;
  phases.start(lead.lord, ActivityIds.LEAGUEBUILD_ACT, { runs: 5 });
  // `keepPace` changes a speed only when it is called, so a request follows each change of the
  // event before the speed is read. A building that gained 10 a second then gains 15, and 10 again
  // afterwards.
  lead.player.ask('LEAGUE_LOAD_BUILD_REQ');
  expect([speed > 0, fort.dot.sp]).toEqual([true, speed * 1.5]);
  // One second more than the 5 that the event runs.
  clock.advance(6 * second);
  lead.player.ask('LEAGUE_LOAD_BUILD_REQ');
  expect(fort.dot.sp).toBe(speed);
});

test('what a player has built stays with his alliance when he leaves', async () => {
  const lead = await leader('rich1', 30);
  place(lead, ViewDotType.fort, 103);
  clock.advance(900 * second);
  lead.player.ask('LEAGUE_QUIT_REQ');
  const { lord } = await leader('rich2', 30);
  expect(buildingsOf(lord).map(({ dot }) => dot.tid)).toContain(103);
});

test('what one player builds or tears down goes on for the others while he is away', async () => {
  const lead = await leader();
  const { player } = await leader('rich2');
  const mine = () => player.ask('LEAGUE_LOAD_BUILD_REQ').body.builds?.find(({ tid }) => tid === 302);
  // Takes the mine that stands already out of the worlds of both players, so that the new one is
  // the only one in question.
  pullDown(lead.lord, lead.building(ViewDotType.leagueMine));
  const { dot } = place(lead, ViewDotType.leagueMine, 302);
  lead.player.leave();
  clock.advance(900 * second);
  // The three days count from the placing and not from the completion: 259,200 less 900 leaves
  // 258,300 seconds.
  expect(mine()).toMatchObject({ complete: 1, extCd: 3 * 86_400 - 900 });
  const { player: back } = await leader();
  back.ask('LEAGUE_DISMANTLE_BUILD_REQ', { bid: dot.lbid ?? 0 });
  expect(mine()?.delCd).toBe(120);
  back.leave();
  clock.advance(121 * second);
  expect(player.pushes('LEAGUE_INFO_UPDATE_PUSH').some(({ vo }) => vo?.builds)).toBe(true);
  expect(mine()).toBeUndefined();
  const [{ n: officer }, name] = [lead.lord.record, 'Common Quarry'];
  const { placed, built, tornDown } = LogLine;
  // Each step is logged once, although the building stands in several worlds: `raise` writes no
  // line for the others. The direct `pullDown` above leaves none either, since the line comes with
  // the order to dismantle.
  expect(leagueOf(lead.lord)?.log.flatMap(({ ty, f }) => (f?.includes(name) ? [[ty, ...f]] : []))).toEqual([
    [placed, officer, name],
    [built, name],
    [tornDown, officer, name],
  ]);
});

test.each([
  ['holds it', 1, 63],
  ['is driven out', 0.001, 64],
])('who guards a fort against a foe and %s reads so', async (_what, left, tid) => {
  const { player, lord, building, send, report } = await leader();
  const fort = building(ViewDotType.fort);
  expect(send(WorldTaskType.leagueBuildGrassion, fort, { heroes: 6, troops: 25_000 })).toBe(200);
  clock.advance(300 * second);
  const guards = () =>
    player.ask('LEAGUE_BUILD_LOOK_TROOP_REQ', { buildId: fort.dot.lbid ?? 0, leagueId: 0 }).body.infos ?? [];
  const own = () => guards().find(({ aid }) => aid === lord.record.id);
  const [army] = worldOf(lord).armies.values();
  // The foe is chosen while the army still has its full strength. Weakening it only afterwards
  // makes sure that it loses in the second case.
  beset(lord, fort, army);
  // Rounded up, so that no unit with troops is emptied: 4100 at 0.001 is 4.1 and becomes 5.
  const units = army.army.units.map((unit) => ({ ...unit, trp: Math.ceil(unit.trp * left) }));
  army.army = { ...army.army, units };
  // Long enough for the foe to arrive, and well short of the 60 seconds of siege after which he
  // would leave, so the speed below still shows him at work.
  clock.advance(22 * second);
  const { fill, rc, sln, ln, f = [] } = report();
  expect([report().tid, rc, fill?.[1], ln]).toEqual([tid, 2, 'Dawn Fort', leagueOf(lord)?.alliance.name]);
  expect(sln).not.toBe(ln);
  // The winner stays with what the report says is left of his first unit. The loser has left the
  // crews, so there is no record of him.
  expect(own()?.htrps?.[0].v).toBe(tid === 63 ? f[0].defeF?.[0].to : undefined);
  // Nobody else is there: the foe tears at it.
  expect((fort.dot.sp ?? 0) < 0).toBe(tid === 64);
});

test.each(['fort', 'ally’s city'])(
  'a foe comes half an hour after an army on guard at a %s, then one a day, one in an absence, and never costs it much',
  async (where) => {
    const { player, lord, building, send } = await leader();
    const { land, home, alliance } = worldOf(lord);
    const isAlly = (place: Place) => isNeighbourCity(place) && place.dot.lid === alliance?.id;
    const [target, errand] =
      where === 'fort'
        ? [building(ViewDotType.fort), WorldTaskType.leagueBuildGrassion]
        : [land.nearest(home, isAlly) as Place, WorldTaskType.garrison];
    expect(send(errand, target, { heroes: 6, troops: 25_000 })).toBe(200);
    const [army] = worldOf(lord).armies.values();
    // The half hour counts from the arrival, hence the march and one second more.
    clock.advance((army.seconds + 1) * second);
    const { x, y } = target.dot;
    const raids = () => lord.of(mailbox).reports.filter(({ rc, tp }) => rc === 2 && tp?.x === x && tp.y === y);
    // Sums up to 1790, then 1825 seconds, on either side of the 1800 at which the foe is due. Six
    // hours later there must still be only one.
    const counts = [1790, 35, 6 * 3600].map((seconds) => {
      // Here the wars of allies are shown, and the garrison of the fort.
      player.ask('LEAGUE_LOAD_WARS_REQ');
      player.ask('LEAGUE_BUILD_LOOK_TROOP_REQ', { buildId: building(ViewDotType.fort).dot.lbid ?? 0, leagueId: 0 });
      clock.advance(seconds * second);
      return raids().length;
    });
    expect(counts).toEqual([0, 1, 1]);
    // The report gives the tile from which the foe set out, which leads back to the neighbour who
    // sent him.
    const foe = land.at(raids()[0].sp ?? home);
    expect(lord.of(social).enemies.has(foe?.neighbour?.id ?? 0)).toBe(true);
    // Who has fallen there is missing at his home.
    expect(foe?.losses).toBeDefined();
    player.leave();
    // Three days away bring just one more raid, not one for each day.
    clock.advance(3 * 86_400 * second);
    await leader();
    expect([raids().length, raids().every(({ isuc }) => !isuc)]).toEqual([2, true]);
    expect(army.soldiers).toBeGreaterThan(0.8 * army.came);
  },
);

test('a foe seldom costs an army on guard more than a tenth, also one of two heroes', async () => {
  const { lord, building, send } = await leader();
  expect(send(WorldTaskType.leagueBuildGrassion, building(ViewDotType.fort), { heroes: 2, troops: 9000 })).toBe(200);
  const [guard] = worldOf(lord).armies.values();
  const { land, home } = worldOf(lord);
  const foes = land.around(home, 40).flatMap(({ neighbour }) => (neighbour?.hids ? armyOf(lord, neighbour) : []));
  const costs = foes.slice(0, 40).flatMap((foe) => {
    // Neighbours for whom no suitable part of an army is found yield no cost and drop out of the
    // count.
    const part = weakerThan(guard, foe);
    const { lost, troops } = part ? fight(lord.realm, part, guard.army).defender : { lost: 0, troops: 0 };
    return troops ? lost / troops : [];
  });
  // Strictly less, so the test also fails when no foe could be matched: 0 is not less than 0.
  expect(costs.filter((cost) => cost > 0.1).length).toBeLessThan(0.1 * costs.length);
});

test('a foe who besieges a fort leaves when the lord’s army comes', async () => {
  const { lord, building, send, report } = await leader();
  const fort = building(ViewDotType.fort);
  beset(lord, fort);
  // Nobody guards the fort, so the foe goes straight over to the siege.
  clock.advance(22 * second);
  expect(fort.dot.sp).toBeLessThan(0);
  expect(send(WorldTaskType.leagueBuildGrassion, fort, { heroes: 6, troops: 25_000 })).toBe(200);
  // Now 52 seconds have passed since he set out, fewer than the siege alone lasts. If he is gone,
  // it is because the army came. There is no report, as `relieve` sends him off without a fight.
  clock.advance(30 * second);
  expect([report(), (fort.dot.sp ?? 0) < 0]).toEqual([undefined, false]);
});

test('a foe who came for an army that has left a fort spares a smaller one', async () => {
  const { lord, building, send, report } = await leader();
  const fort = building(ViewDotType.fort);
  expect(send(WorldTaskType.leagueBuildGrassion, fort, { heroes: 6, troops: 25_000 })).toBe(200);
  expect(send(WorldTaskType.leagueBuildGrassion, fort, { troops: 100 })).toBe(200);
  clock.advance(300 * second);
  // A map keeps the order of insertion, so the army sent first, the large one, comes first.
  const [large, small] = worldOf(lord).armies.values();
  beset(lord, fort, large);
  // Leaves while the foe is on the march. On arrival he finds only an army for which he did not
  // come, and turns back before any fight.
  large.goHome();
  clock.advance(22 * second);
  expect([report(), small.soldiers]).toEqual([undefined, 100]);
});

test('whose army has torn down another alliance’s fort reads so, and has merit for it', async () => {
  const { lord, send, letters } = await leader();
  const { land, home } = worldOf(lord);
  const isForeign = ({ dot }: Place) => dot.t === ViewDotType.fort && dot.lid !== leagueOf(lord)?.id;
  const fort = land.nearest(home, isForeign, 60) as Place;
  const owner = leaguesOf(lord.realm).get(fort.dot.lid ?? 0);
  Object.assign(owner?.alliance ?? {}, { name: 'Falcons' });
  expect(send(WorldTaskType.leagueBuildAttack, fort, { heroes: 6, troops: 25_000 })).toBe(200);
  const [{ seconds }] = worldOf(lord).armies.values();
  clock.advance((seconds + 5) * second);
  // Taken after the army has arrived, so that the difference holds only what the fall of the fort
  // brings. One army needs 300 seconds to tear down a whole one.
  const before = lord.record.mExpl;
  clock.advance(900 * second);
  const merit = lord.record.mExpl - before;
  const told = [expect.any(String), 'Falcons', formatCount(merit)];
  expect([merit > 0, letters(59).map(({ fi }) => fi)]).toEqual([true, [told]]);
});

test('what has just been built has no past: no goods of others, no long gathering', async () => {
  const lead = await leader('rich1');
  const { player, lord } = lead;
  // Both go first, so that what is placed next has nothing behind it.
  for (const t of [ViewDotType.leagueMine, ViewDotType.depot]) pullDown(lord, lead.building(t));
  const [mine] = [place(lead, ViewDotType.leagueMine, 301), place(lead, ViewDotType.depot, 401)];
  clock.advance(400 * second);
  const at = { buildId: mine.dot.lbid ?? 0, leagueId: 0 };
  const { cols = [] } = player.ask('LEAGUE_MINE_COLLECT_REQ', at).body;
  // What one member could gather in the whole 400 seconds: at 36,000 an hour that is 4000. Since
  // building took part of that time, each load must be smaller.
  const most = (lord.tables.number('league_mine', 301, 'crop') / 3600) * 400;
  expect([mine.dot.cpl, cols.length, cols.every(({ cs = 0 }) => cs < most)]).toEqual([1, 3, true]);
  expect(player.ask('LEAGUE_DEPOT_LOOK_REQ').body.mrs).toEqual([]);
});

test('members leave the mine with a load, and others come, who begin with nothing', async () => {
  const { player, lord, building } = await leader('rich1');
  const at = { buildId: building(ViewDotType.leagueMine).dot.lbid ?? 0, leagueId: 0 };
  const look = (by: Player) => by.ask('LEAGUE_MINE_COLLECT_REQ', at).body.cols ?? [];
  const first = look(player);
  clock.advance(900 * second);
  const newcomers = look(player).filter(({ aid }) => !first.some((each) => each.aid === aid));
  // The match covers the length too: exactly one newcomer, with nothing gathered yet.
  expect(newcomers).toMatchObject([{ cs: 0 }]);
  player.leave();
  clock.advance(5 * 3600 * second);
  const next = look(await Player.enter(server, 'rich1'));
  const hourly = lord.tables.number('league_mine', building(ViewDotType.leagueMine).dot.tid ?? 0, 'crop');
  // After five hours away no load may exceed what one hour yields, so those found there cannot
  // have gathered all the while.
  expect([next.length, next.every(({ cs = 0 }) => cs <= hourly)]).toEqual([3, true]);
  expect(next.map(({ aid }) => aid)).not.toEqual(first.map(({ aid }) => aid));
});

test('a tower strikes at who marches on its alliance past it, and he reads what he has lost', async () => {
  const { player, lord, send, letters } = await leader();
  const { land, home } = worldOf(lord);
  raise(lord, { t: ViewDotType.bartizan, tid: 204 }, home);
  // `raise` takes the free tile nearest to home, so a radius of 3 finds the tower, which stands
  // complete at once.
  const [{ dot }] = land.around(home, 3).filter((each) => each.dot.tid === 204);
  const harm = () => player.ask('LEAGUE_TOWER_HARM_REQ', { buildId: dot.lbid ?? 0, leagueId: 0 }).body;
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  player.ask('WORLD_ARROUNDDOT_REQ', home);
  clock.advance(60 * second);
  expect(harm()).toEqual({ th: 0, infos: [] });
  visits.attack(lord, 20);
  clock.advance(21 * second);
  expect(harm()).toMatchObject({ infos: [{ totalHarm: harm().th }] });

  const rival = land.nearest(
    home,
    ({ neighbour, dot: { lid } }) => !!neighbour?.alliance && lid !== leagueOf(lord)?.id,
  );
  // A copy of the lord's own tower, handed to the rival's alliance and set beside his city, so
  // that the army must march past it.
  const tower = { ...dot, ...land.freeNear(rival?.dot ?? home, 1), lid: rival?.dot.lid ?? 0 };
  land.add({ dot: tower, size: 1 });
  delete rival?.shieldEnds;
  expect(rival && send(WorldTaskType.city, rival)).toBe(200);
  clock.advance(300 * second);
  const name = `${rival?.neighbour?.alliance?.name}-Tower of Nine Fires`;
  expect(letters(62).map(({ fi }) => fi)).toEqual([[name, expect.stringMatching(/^\d+:300;$/)]]);
});
