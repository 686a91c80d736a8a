/*
 * Plays the world map through the requests of a test player and checks three things against each
 * other: the answers, the pushes and the lord's state on the server. `lookAround` enters an
 * account, opens the map and returns helpers that pick targets and compose marches; most tests
 * start from it. Time moves only by `clock.advance`, so an army arrives when a test lets its
 * seconds pass. Many tests first weaken a target, empty a list or fix the realm's chance, so that
 * just one outcome is possible. Expectations often pair the result with a check that there was
 * something to test at all.
 */
import { describe, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { CaptiveStatus } from '#modules/city/prison/PrisonConst.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { footprintKeys } from '#modules/world/world/rules/WorldGrid.ts';
import { CityWarType, type MarchOrder } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Attributes } from '#resource/tables/src/ids/attributes.ts';
import { Buffs, Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { TalentSkill } from '#resource/tables/src/ids/client.ts';
import { devices as D } from '#resource/tables/src/ids/gear.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { SearchKind } from '#resource/tables/src/ids/world.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { balances } from '../../core/balances.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason } from '../../core/refuse.ts';
import { bonus, endBuff } from '../avatar/buff.ts';
import { useSkill } from '../avatar/talentSkills.ts';
import { city, levelOf, warehouseOf } from '../build/city.ts';
import { hospital } from '../build/hospital.ts';
import { personOf } from '../chat/people.ts';
import { social } from '../chat/social.ts';
import { devices } from '../city/devices.ts';
import { guards } from '../city/guards.ts';
import { prison } from '../city/prison.ts';
import { traps } from '../city/traps.ts';
import { defendersOf, wall } from '../city/wall.ts';
import { equipment } from '../equip/equipment.ts';
import type { Army } from '../fight/battle/Army.ts';
import { allHeroes, heroOf, sheetOf } from '../hero/heroes.ts';
import { attributesAt } from '../hero/sheet.ts';
import { asNeighbour } from '../league/helpers.ts';
import type { League } from '../league/League.ts';
import { leaguesOf } from '../league/leagues.ts';
import { enter, leagueOf } from '../league/membership.ts';
import { toldToOthers } from '../mail/fights.ts';
import { mailbox } from '../mail/mailbox.ts';
import { wholeSite } from './armies/company.ts';
import { loadOf } from './armies/Errand.ts';
import { isNeighbourCity, type Neighbour, type Place } from './land/Place.ts';
import { powerAt } from './land/strength.ts';
import { wayTime } from './March.ts';
import { armyOf } from './neighbours.ts';
import { changeSides, driveAway, shieldOf } from './places.ts';
import { despoil, garrisonOf, goodsIn } from './recovery.ts';
import { worldOf } from './surroundings.ts';
import { visits } from './visitors.ts';

/**
 * The clock counts in milliseconds, while march times such as `cd` and `tcd` are in seconds and
 * must be multiplied by this.
 */
const second = 1000;

const troopsIn = ({ units }: Army): number => units.reduce((sum, { trp }) => sum + trp, 0);

/**
 * The city is loaded first because the map is asked for round its position. `dots` is what the map
 * showed at that moment: `nearest` and `rebels` search this list and don't notice what appears or
 * leaves afterwards.
 */
async function lookAround(account: string) {
  const player = await Player.enter(server, account);
  const { lord } = server;
  const { x = 0, y = 0, ml = 0 } = player.ask('CITY_LOAD_REQ').body;
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  const { dots = [], lds = [] } = player.ask('WORLD_ARROUNDDOT_REQ', { x, y }).body;
  // Sorts by straight distance from the city. The result is undefined when nothing matches, which
  // the callers rely on not happening.
  const nearest = (isWanted: (dot: DotRecord) => boolean) =>
    dots.filter(isWanted).sort((a, b) => Math.hypot(a.x - x, a.y - y) - Math.hypot(b.x - x, b.y - y))[0];
  // Takes the heroes from `from` up to but not including `to`, and gives them positions from 1.
  // Orders with ranges that don't overlap can therefore march at the same time: 0 to 1 sends the
  // first hero, 1 to 2 the second. Each leads 100 soldiers for the new account and 2000 for
  // others.
  const order = (type: WorldTaskType, { x, y }: DotRecord, from = 0, to = 6): MarchOrder => {
    const heroes = allHeroes(lord).slice(from, to);
    const hids = heroes.map(({ id }, at) => `${at + 1}:${id}`).join(';');
    return { type, x, y, hids, htrp: heroes.map(({ id }) => `${id}:${account === 'new' ? 100 : 2000}`).join(';') };
  };
  // For rebels `tid` is their level.
  const rebels = (level: number) => nearest(({ t, tid }) => t === ViewDotType.rebel && tid === level);
  // Counts the soldiers at home; those on a march are missing here until they return.
  const troops = () => lord.record.inf + lord.record.cav + lord.record.arc + lord.record.adv;
  return { player, lord, home: { x, y }, ml, dots, lds, nearest, order, rebels, troops };
}

describe('the land', () => {
  test.each(['new', 'mid', 'rich'])('round %s is alive, and nothing stands on another', async (account) => {
    const { player, lord, home, ml, dots, lds, rebels } = await lookAround(account);
    const { playerCity, mine, rebel, rebelBoss, fort } = ViewDotType;
    // A square of 17 by 17 tiles with the city in its middle.
    const near = dots.filter(({ x, y }) => Math.abs(x - home.x) <= 8 && Math.abs(y - home.y) <= 8);
    expect(near.map(({ t }) => t)).toEqual(expect.arrayContaining([playerCity, mine, rebel, rebelBoss, fort]));
    expect(near).toContainEqual(expect.objectContaining({ ...home, qq: lord.record.id }));
    // Later tests march against rebels one level above the lord's best and try ones three levels
    // above, so both must exist.
    expect([rebels(ml + 1), rebels(ml + 3)]).not.toContain(undefined);
    // Every chief must have a time at which he leaves, or he would stand there for good.
    expect(dots.filter(({ t, extCd }) => t === rebelBoss && !extCd)).toEqual([]);
    expect(lds.length).toBeGreaterThanOrEqual(100);
    // Lists the tiles under every place. Two places that shared a tile would name it twice, and
    // the set would be smaller than the list.
    const tiles = [...worldOf(lord).land.places].flatMap(({ dot, size }) => footprintKeys(dot.x, dot.y, size));
    expect(new Set(tiles).size).toBe(tiles.length);

    const bids = String(worldOf(lord).land.terrain.grid.blockOf(home.x, home.y));
    // Ten minutes give the neighbours time to set out, so that the block round the city has
    // marches to show.
    clock.advance(600 * second);
    expect(player.ask('WORLD_LOADMARCHBLOCK_REQ', { bids }).body.tp?.length).toBeGreaterThan(2);
  });

  test.each([
    ['mid', 6],
    ['rich', 4],
  ])('round %s nothing hides another, and %i lords of the nearest alliance live near by', async (account, lords) => {
    const { lord, home } = await lookAround(account);
    const { land } = worldOf(lord);
    // The nearest fort tells which alliance is the nearest; its cities are then counted within 20
    // tiles.
    const fort = land.nearest(home, ({ dot }) => dot.t === ViewDotType.fort);
    const allies = land.around(home, 20).filter((place) => isNeighbourCity(place) && place.dot.lid === fort?.dot.lid);
    expect(allies.length).toBeGreaterThanOrEqual(lords);

    const { playerCity, mine, rebel, rebelBoss } = ViewDotType;
    const laid: ViewDotType[] = [playerCity, mine, rebel, rebelBoss];
    // Takes a place off the map, asks whether its spot would be free for a new one, and puts it
    // back. Without the removal the place would be in its own way. A mine of several parts is
    // lifted as a whole and tested with size 2, since its other parts would block it too.
    const standsClose = (place: Place) => {
      const whole = place.dot.t === mine ? wholeSite(lord, place) : [place];
      for (const part of whole) land.remove(part);
      const hasRoom = land.hasRoom(place.dot, whole.length > 1 ? 2 : place.size);
      land.add(...whole);
      return !hasRoom;
    };
    // Only the first part of a mine is counted, so that a site isn't tested once for each of its
    // parts. Places without `pi` count as a first part.
    const isLaid = ({ dot: { t, pi = 1 } }: Place) => laid.includes(t) && pi === 1;
    // Where a district is full, some do.
    expect(land.around(home, 24).filter(isLaid).filter(standsClose).length).toBeLessThan(5);
  });

  test('who has lost his soldiers a moment ago marches nowhere', async () => {
    const { lord, home } = await lookAround('mid');
    const { land, marches } = worldOf(lord);
    const losses = { at: lord.now, troops: new Map(), goods: new Map() };
    // Everybody within 12 tiles has just had losses, so nobody there should set out again once the
    // marches under way have ended.
    for (const place of land.around(home, 12)) Object.assign(place, { losses });
    const before = marches.size;
    clock.advance(1800 * second);
    // The first value shows that there were marches before; otherwise 0 at the end would prove
    // nothing.
    expect([before > 0, marches.size]).toEqual([true, 0]);
  });

  test('marches and rallies begin anew when the machine has slept', async () => {
    const { player } = await lookAround('mid');
    player.ask('LEAGUE_QUICK_JOIN_REQ', {});
    player.ask('LEAGUE_LOAD_WARS_REQ', {});
    player.ask('LEAGUE_WAR_WIN_REQ', { st: 1 });
    clock.advance(60 * second);
    // The real function is kept before the spy replaces it; calling `clock.date` inside the mock
    // would call the mock itself without end.
    const { date } = clock;
    // The date jumps ten hours ahead while no timer runs, as when a machine wakes from sleep.
    vi.spyOn(clock, 'date').mockImplementation(() => date() + 10 * 3600 * second);
    player.ask('SUBSCRIBE_LOAD_REQ');
    const told = [...player.pushes('MOVE_PUSH'), ...player.pushes('LEAGUE_WAR_UPDATE_PUSH')].length;
    // Ten hours of marches must not be played back one by one to the client.
    expect(told).toBeLessThan(100);
    clock.advance(60 * second);
    // A minute later there must be rallies and marches under way again, and not just an emptied
    // map.
    expect(player.pushes('LEAGUE_WAR_UPDATE_PUSH').at(-1)?.wars).not.toEqual([]);
    expect([...worldOf(server.lord).marches.values()].filter(({ left }) => left > 0).length).toBeGreaterThan(5);
  });

  test.each(['new', 'mid'])('the search begins for %s at rebels whom he has not left behind', async (account) => {
    const { player, ml } = await lookAround(account);
    const ranges = player.ask('CITY_LOAD_REQ').body.sLv;
    // The range reaches from three levels below the best one beaten to one above, but begins at 1
    // and ends at 5 or higher. A best of 2 gives 1 to 5, a best of 10 gives 7 to 11.
    expect(ranges?.[SearchCategory.rebel]).toEqual({ k: Math.max(1, ml - 3), v: Math.max(5, ml + 1) });
    const { k: min = 0, v: max = 0 } = ranges?.[SearchKind.mind] ?? {};
    const { x, y } = worldOf(server.lord).home;
    // The search for resource sites uses the range that the server itself has offered, so this
    // also checks that the range finds something.
    const { vos } = player.ask('WORLD_FIND_REQ', { x, y, min, max, type: SearchKind.mind, r: 1 }).body;
    expect(vos?.length).toBeGreaterThan(2);
  });

  test('the search finds rebels as weak as a quest asks for, also where only strong ones are left', async () => {
    const { player, home } = await lookAround('rich');
    const weak = { min: 3, max: 3, type: SearchKind.rebel, r: 1 } as const;
    // The list must hold exactly one entry, of the level asked for.
    expect(player.ask('WORLD_FIND_REQ', { ...home, ...weak }).body.vos).toMatchObject([{ id: 3 }]);
  });

  test.each([
    ['rich', 'a camp is', { t: ViewDotType.camp, tid: 6 }, 2],
    ['new', 'too strong ones are', { t: ViewDotType.rebel, tid: 5 }, 1],
  ])('the search finds rebels whom %s can beat, also where only %s left', async (account, _, other, size) => {
    const { player, lord, home, ml } = await lookAround(account);
    const { land } = worldOf(lord);
    const { k: min = 0, v: max = 0 } = player.ask('CITY_LOAD_REQ').body.sLv?.[SearchKind.rebel] ?? {};
    const isFoe = ({ dot }: Place) => dot.t === ViewDotType.rebel || dot.t === ViewDotType.camp;
    // Clears rebels and camps within 30 tiles and lays a single other target, so the search can't
    // succeed with what happened to be there. It has to bring a rebel one level above the best
    // beaten, or at the top of the range if that is lower, and still list the target that was
    // laid.
    for (const place of land.around(home, 30).filter(isFoe)) land.remove(place);
    land.add({ dot: { ...other, ...land.freeNear(home, size) }, size });
    const { vos } = player.ask('WORLD_FIND_REQ', { ...home, min, max, type: SearchKind.rebel, r: 1 }).body;
    expect(vos).toMatchObject([
      { t: ViewDotType.rebel, id: Math.min(max, ml + 1) },
      { t: other.t, id: other.tid },
    ]);
  });

  test.each([
    ['round his city', undefined],
    ['in a corner of the map', { x: 500, y: 1 }],
  ])('however many camps a lord burns %s, the search finds one that he can beat', async (_where, corner) => {
    const { player, lord, home, ml } = await lookAround('mid');
    const { land } = worldOf(lord);
    const range = { ...(corner ?? home), min: ml, max: ml + 1, type: SearchKind.rebel };
    const nextCamp = () => {
      // Asks up to eight times, first with `r` 1 and then with 0, and stops at the first camp.
      // Undefined means that eight answers held none.
      for (const r of [1, 0, 0, 0, 0, 0, 0, 0] as const) {
        const { vos = [] } = player.ask('WORLD_FIND_REQ', { ...range, r }).body;
        const found = vos.find(({ t }) => t === ViewDotType.camp);
        if (found) return land.at(found);
      }
      return undefined;
    };
    let burnt = 0;
    // Each camp is removed before the next search. If a search comes back without one, the loop
    // ends early and `burnt` stays below 80.
    for (let camp = nextCamp(); camp && burnt < 80; camp = nextCamp(), burnt++) driveAway(lord, camp);
    expect(burnt).toBe(80);
  });

  test('chiefs, who leave every two hours, are still round the city after a week', async () => {
    const { lord, home } = await lookAround('mid');
    // Counted anew at each call, since chiefs are replaced while the test runs.
    const within = (reach: number) =>
      worldOf(lord)
        .land.around(home, reach)
        .filter(({ dot }) => dot.t === ViewDotType.rebelBoss);
    const before = within(12).length;
    // 84 rounds of two hours make a week of 168 hours, played by driving the chiefs away instead
    // of moving the clock. The wider reach of 20 takes in successors who settle a little farther
    // off than those counted at first within 12.
    for (let times = 0; times < 84; times++) for (const chief of within(20)) driveAway(lord, chief);
    expect([before > 0, within(20).length >= before]).toEqual([true, true]);
  });

  test('a chief leaves when his time is up, and the search brings rebels where there are none', async () => {
    const { player, home, nearest } = await lookAround('new');
    const { x, y, extCd = 0 } = nearest(({ t }) => t === ViewDotType.rebelBoss);
    // The map window is closed here, and the disappearance must be pushed all the same.
    player.ask('WORLD_WINUPDATE_REQ', { st: 0 });
    // One second beyond the time he has left.
    clock.advance((extCd + 1) * second);
    expect(player.pushes('DISAPPEARDOT_PUSH')).toContainEqual({ x, y });

    // No rebels of level 40 need stand near this lord. The search must answer with a spot at which
    // one can then be loaded.
    const found = player.ask('WORLD_FINDPOINTS_REQ', { lv: 40, cType: SearchCategory.rebel, cs: 1, ...home }).body;
    expect(player.ask('WORLD_LOADDOT_REQ', found).body.dot).toMatchObject({ t: ViewDotType.rebel, tid: 40 });
  });
});

test('now and then rebels carry gear that suits their level', async () => {
  const { player, lord, ml, order, rebels } = await lookAround('mid');
  const { stock } = lord.of(equipment);
  // The account already owns gear, so only what is added behind this index counts as found.
  const before = stock.all.length;
  // With chance fixed at 0 the rare find comes for certain, and the draw of its kind is the same
  // in each run.
  vi.spyOn(lord.realm, 'chance').mockReturnValue(0);
  player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.rebel, rebels(ml + 1)));
  clock.advance(3600 * second);
  const found = stock.all.slice(before).map(({ i }) => lord.tables.number('equip_ebase', i, 'quality'));
  expect(found).toEqual([2]);
});

test('talents call armies home and find lords; the story and the bag find rebels', async () => {
  const { player, lord, home, ml, nearest, order, rebels, troops } = await lookAround('mid');
  const before = troops();
  player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.rebel, rebels(ml + 1)));
  // The army has hardly left when it is called home, so all soldiers must be back at once and
  // exactly one task removed.
  useSkill(lord, [String(TalentSkill.recallAll)]);
  expect([troops(), player.pushes('REMOVETASK_PUSH').length]).toEqual([before, 1]);

  const { x, y, n: name } = nearest(({ t, qq }) => t === ViewDotType.playerCity && qq !== lord.record.id);
  // The name is sent with a space behind it, and the city must be found nonetheless.
  expect(useSkill(lord, [String(TalentSkill.findCity)], JSON.stringify({ name: `${name} ` }))).toEqual({
    pv: { x, y },
  });

  const chief = nearest(({ t }) => t === ViewDotType.rebelBoss);
  const seek = () => player.ask('ITEM_LOCATION_REBEL_HEAD_REQ');
  // One compass is enough for one search. The array below is evaluated from left to right: the
  // first `seek` uses the compass up, the second is refused for want of one.
  lord.items.set(Items.compass, 1);
  expect([seek().body.p, seek().state]).toEqual([{ x: chief.x, y: chief.y }, Reason.items]);
  // The last step of the story that brings rebels, with their level; they must then stand within 6
  // tiles of the city.
  const [step, level] = lord.tables.pairs('plot_init', 'rollSet', 'value').at(-1) ?? [0, 0];
  expect(player.ask('WORLD_REBELBIR_REQ', { mid: step }).body.rbs).toEqual([step]);
  expect(
    worldOf(lord).land.nearest(home, ({ dot }) => dot.t === ViewDotType.rebel && dot.tid === level, 6),
  ).toBeDefined();
});

describe('armies', () => {
  test('one beats rebels ten times, and comes home with all but its wounded', async () => {
    const { player, lord, ml, order, rebels, troops } = await lookAround('rich');
    const target = rebels(ml + 1);
    // Set to level 1 on the server, so that all ten fights are won. The client's `target` is a
    // separate record and serves only for its position here.
    Object.assign(worldOf(lord).land.at(target)?.dot ?? {}, { tid: 1 });
    // Emptied so that the wounded counted at the end come from this march alone.
    lord.of(hospital).wounded.clear();
    const [before, orders, power] = [troops(), lord.record.shas, lord.record.s];
    const { w: stored, pw: safe } = lord.record;
    const { mid } = player.ask('CITY_CREATETASK_REQ', { ...order(WorldTaskType.rebel, target), kn: 10 }).body;
    const [{ tcd = 0, u }] = player.pushes('SWICHSTATE_PUSH');
    // Ten fights cost 20 orders, two each, paid in advance. Six heroes with 2000 soldiers take
    // 12,000 from those at home, while the lord's power must not drop because they are out.
    expect([lord.record.shas, troops(), lord.record.s]).toEqual([orders - 20, before - 12_000, power]);

    // Just past the arrival: the fights are shown, the beaten rebels vanish and new ones of the
    // same level appear.
    clock.advance(tcd * second + 10);
    expect(player.pushes('WORLD_FIGHT_PUSH')).toEqual([{ x: target.x, y: target.y, uuid: u }]);
    expect(player.pushes('DISAPPEARDOT_PUSH')).toEqual([{ x: target.x, y: target.y }]);
    expect(player.pushes('VIEWDOT_PUSH')).toMatchObject([{ v: { t: ViewDotType.rebel, tid: 1 } }]);
    expect(lord.deeds.count('rebels', 1)).toBe(10);
    clock.advance(tcd * second);
    const legs = player.pushes('MOVE_PUSH').filter(({ id }) => id === mid);
    // The army is told of on its way out, at its turn with the whole way before it, and at home
    // with 0 seconds left.
    expect(legs.map(({ s, cd }) => [s, cd])).toEqual([
      [TaskState.go, tcd],
      [TaskState.back, tcd],
      [TaskState.back, 0],
    ]);
    expect(player.pushes('REMOVETASK_PUSH')).toEqual([]);
    const wounded = [...lord.of(hospital).wounded.values()].reduce((sum, count) => sum + count, 0);
    // Nobody dies against rebels: soldiers at home and wounded together make up the old number.
    expect(troops() + wounded).toBe(before);
    expect(allHeroes(lord).filter(({ w }) => w)).toEqual([]);
    // What rebels leave is a reward, and doesn't fill the Warehouse.
    expect([lord.record.w, lord.record.pw > safe]).toEqual([stored, true]);
  });

  test('one that is beaten brings nothing, and orders and grain for the fights it had not come back', async () => {
    const { player, lord, ml, order, rebels } = await lookAround('rich');
    // Reads `grain`, which is declared on the next line; this works because the function is called
    // only after that.
    const grainPaid = () => grain - lord.count(Resources.grain);
    const [orders, grain] = [lord.record.shas, lord.count(Resources.grain)];
    // One hero with a single soldier loses the first of ten planned fights, which leaves nine
    // unfought.
    const weak = { ...order(WorldTaskType.rebel, rebels(ml + 1), 0, 1), htrp: `${allHeroes(lord)[0].id}:1`, kn: 10 };
    player.ask('CITY_CREATETASK_REQ', weak);
    const paid = grainPaid();
    clock.advance(59 * second);
    // The grain for nine fights is returned, so a tenth of the payment stays spent. Likewise only
    // 2 of the orders for ten fights are gone.
    expect([paid > 0, grainPaid()]).toEqual([true, paid / 10]);
    // The best level beaten stays as it was, and after 59 seconds the army is home again.
    expect([lord.record.shas, worldOf(lord).beaten, worldOf(lord).armies.size]).toEqual([orders - 2, ml, 0]);
    expect(player.pushes('WORLDTASK_OB_PUSH')).toEqual([]);
  });

  test('the report of a row of attacks that ends in a defeat tells of the victories before it', async () => {
    const { player, lord, ml, order, rebels } = await lookAround('mid');
    const target = rebels(ml + 1);
    Object.assign(worldOf(lord).land.at(target)?.dot ?? {}, { tid: 2 });
    const march = order(WorldTaskType.rebel, target);
    // 150 soldiers a hero instead of 2000 win some fights against level 2 and then lose. How many
    // they win isn't fixed here; it is read from `deeds`.
    player.ask('CITY_CREATETASK_REQ', { ...march, htrp: march.htrp?.replaceAll(':2000', ':150') ?? '', kn: 10 });
    clock.advance(59 * second);
    const { tid, fill, f = [] } = player.pushes('MAIL_PUSH')[0].reps?.[0] ?? {};
    const victories = lord.deeds.count('rebels', 2);
    // The report lists each victory and then the defeat, hence one more than the victories. The
    // second check makes sure that there was a victory to tell of.
    expect([f.length, victories > 0]).toEqual([victories + 1, true]);
    expect([lord.tables.text('mail_report', tid ?? 0, 'content'), fill?.[1]]).toEqual([
      'Fights won: {1}. Then your army was beaten.',
      `${victories}`,
    ]);
  });

  test('one gathers until it is full, also while its lord is away', async () => {
    const { player, lord, nearest, order } = await lookAround('new');
    // 2000 soldiers in all, enough for six heroes with 100 each.
    Object.assign(lord.record, { inf: 500, cav: 500, arc: 500, adv: 500 });
    const site = nearest(({ t, oid }) => t === ViewDotType.mine && !oid);
    const had = lord.record.f;
    player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.mine, site));
    // Its formation names no grain.
    expect(lord.record.f).toBe(had);
    clock.advance(40 * second);
    // The first push is for setting out and the second for arriving, with the seconds until the
    // army is full and what it gathers in an hour.
    const { s, cd = 0, mc = 0 } = player.pushes('SWICHSTATE_PUSH')[1];
    expect([s, player.pushes('VIEWDOT_PUSH')[0].v.ie]).toEqual([TaskState.collection, 1]);
    // Kept by reference, so that its spoils can still be read after it has come home and left
    // `armies`.
    const [army] = worldOf(lord).armies.values();
    player.leave();
    clock.advance((cd + 3600) * second);

    const back = await Player.enter(server, 'new');
    expect(back.ask('CITY_LOAD_REQ').body.t).toEqual([]);
    const [[resource, gathered]] = army.spoils;
    // `mc` is a rate for an hour: 3600 an hour for 100 seconds gives 100. One second's yield and
    // one unit of rounding are allowed as a difference.
    expect(Math.abs(gathered - (cd * mc) / 3600)).toBeLessThan(mc / 3600 + 1);
    // The account starts with 1000, and the balance and the count must agree on what was brought
    // home.
    expect([lord.record[balances[resource]], lord.count(resource)]).toEqual([1000 + gathered, 1000 + gathered]);
    expect(back.ask('WORLD_LOADDOT_REQ', site).body.dot).toEqual(site);
  });

  test('one that fights while its lord is away writes down when', async () => {
    const { player, lord, ml, order, rebels } = await lookAround('mid');
    player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.rebel, rebels(ml + 1)));
    const [army] = worldOf(lord).armies.values();
    // Reckoned before he leaves: the present date plus the way that is left, in milliseconds.
    const arrives = clock.date() + army.march.left * second;
    player.leave();
    clock.advance(8 * 3600 * second);
    await Player.enter(server, 'mid');
    // Since then he has been attacked himself.
    const own = lord.of(mailbox).reports.find(({ blo }) => blo === 1);
    // The report and the fight in it must carry the moment of arrival, to within a millisecond,
    // and not that of the lord's return eight hours later.
    expect([own?.st, own?.f?.[0]?.t].map((date) => Math.abs((date ?? 0) - arrives) <= 1)).toEqual([true, true]);
  });

  test('one gathers in the time that the client reckons for that resource', async () => {
    const { player, lord, nearest, order } = await lookAround('mid');
    // The buff is needed so that the rate differs from the plain one in the table.
    lord.gain([[Buffs.gatherSpeed, 1]]);
    const site = nearest(({ t, oid }) => t === ViewDotType.mine && !oid);
    player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.mine, site));
    clock.advance(3600 * second);
    const [type, crop] = (['type', 'crop'] as const).map((column) =>
      lord.tables.number('world_mine', site.tid ?? 0, column),
    );
    // The bonus is asked for the resource of this site, since it may differ between resources. A
    // yield of 1000 with a bonus of 0.25 makes 1250.
    const faster = bonus(lord, Effects.gatherSpeed, type);
    expect(faster).toBeGreaterThan(0);
    expect(player.pushes('SWICHSTATE_PUSH')[1].mc).toBe(Math.floor(crop * (1 + faster)));
  });

  test('one that robs a city fills its load as long as there is something to take', async () => {
    const { player, lord, nearest, order } = await lookAround('mid');
    const city = nearest(({ t, qq, lid, pt }) => t === ViewDotType.playerCity && qq !== lord.record.id && !lid && !pt);
    const place = worldOf(lord).land.at(city) as Place;
    // Of silver and iron little is left: the load that they don't need is for the others.
    const whole = goodsIn(lord, place, Resources.wood);
    // Entered as already lost, all but 100 of what there is of wood. The city's soldiers are
    // written off in the same way, so the robbery meets no resistance.
    const goods = new Map([Resources.silver, Resources.iron].map((id) => [id, whole - 100]));
    const troops = new Map(armyOf(lord, place.neighbour as Neighbour).units.map(({ pos, trp }) => [pos, trp]));
    place.losses = { at: worldOf(lord).agenda.now, troops, goods };
    expect(player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.city, city, 0, 1)).state).toBe(200);
    const [army] = worldOf(lord).armies.values();
    clock.advance((army.seconds + 1) * second);
    // Each resource takes up a different share of the load, so the counts can't simply be added.
    // Every count is divided by the load that this resource alone would fill, and a full army
    // comes to 1: half a load of wood and half of grain give 0.5 + 0.5.
    const filled = army.spoils.reduce((sum, [id, count]) => sum + count / loadOf(army, id), 0);
    expect(filled).toBeCloseTo(1, 2);
  });

  test.each([
    ['ends', 'another lord holds', true],
    ['stays', 'nobody holds', false],
  ])('the peace shield %s when one sets out to a site that %s', async (_, __, isHeld) => {
    const { player, lord, nearest, order } = await lookAround('rich');
    lord.gain([[Buffs.shield8Hours, 1]]);
    const site = nearest(({ t, oid, ie }) => t === ViewDotType.mine && !!oid === isHeld && !ie);
    // The shield is read before the order is given, because the march itself may end it.
    expect([shieldOf(lord) > 0, player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.mine, site)).state]).toEqual([
      true,
      200,
    ]);
    // Setting out against another lord's site is an attack and ends the shield; a free site leaves
    // it in place.
    expect(shieldOf(lord) > 0).toBe(!isHeld);
  });

  test('one that is called back turns round where it is, and haste does not move it', async () => {
    const { player, lord, ml, order, rebels } = await lookAround('mid');
    player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.rebel, rebels(ml + 1)));
    const [army] = worldOf(lord).armies.values();
    const { total } = army.march;
    clock.advance(8 * second);
    army.goHome();
    // After 8 seconds on the way out the army needs 8 to come back, while `tcd` still tells the
    // length of the whole way.
    expect(army.record).toMatchObject({ s: TaskState.back, cd: 8, tcd: Math.ceil(total) });
    army.march.hasten(0.5);
    // Haste halves the seconds left from 8 to 4, and the total with them, so the army's position
    // on the line stays the same.
    expect(army.record).toMatchObject({ cd: 4, tcd: Math.ceil(total / 2) });
    // A little more than the 4 seconds that are left.
    clock.advance(4100);
    expect(worldOf(lord).armies.size).toBe(0);
  });

  test('one stands guard in an ally’s city, keeps its lord from moving, and is recalled for nothing', async () => {
    const { player, lord, home, nearest, order } = await lookAround('rich');
    const ally = nearest(({ t, lid }) => t === ViewDotType.playerCity && !!lid);
    const guard = () => player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.garrison, ally)).state;
    const move = (to: Point) => player.ask('CITY_MIGRATE_REQ', { type: 1, ifBuy: 0, x: to.x, y: to.y }).state;
    // All recall and move orders are taken away, so that the requests below are refused for want
    // of them and not carried out.
    lord.pay([Items.armyRecall, Items.chosenMoveOrder].map((item) => [item, lord.count(item)]));
    // An occupied target is noticed before the missing item, while his own spot gets as far as the
    // item.
    expect([guard(), move(ally), move(home)]).toEqual([Reason.noAlliance, Reason.placeTaken, Reason.items]);

    // Set directly, without joining a league: this is enough to make the city an ally's.
    worldOf(lord).alliance = { id: ally.lid ?? 0, name: '' };
    expect(guard()).toBe(200);
    const [army] = worldOf(lord).armies.values();
    expect(bonus(lord, Effects.garrisonSpeed)).toBeGreaterThan(0);
    const speed = bonus(lord, Effects.marchSpeed) + bonus(lord, Effects.garrisonSpeed);
    // The way to a guard post is quicker by its own bonus on top of that for marches.
    expect(army.seconds).toBe(wayTime(lord, home, ally, speed));
    const recall = () => player.ask('TASK_INPUTORDER_REQ', { taskUUID: army.id, orderNumber: 2 }).state;
    // On the way a recall costs an item, and the city can't move while an army is out.
    expect([recall(), move(home)]).toEqual([Reason.items, Reason.cityBusy]);
    clock.advance((army.seconds + 1) * second);
    expect(player.pushes('SWICHSTATE_PUSH').at(-1)?.s).toBe(TaskState.garrison);
    const merit = lord.record.mExpl;
    clock.advance(3600 * second);
    // An hour on guard must bring merit without ending the guard.
    expect([army.state, lord.record.mExpl > merit]).toEqual([TaskState.garrison, true]);
    // A standing guard comes home for nothing. Asking again while it is already returning is
    // refused.
    expect([recall(), army.state, recall()]).toEqual([200, TaskState.back, Reason.alreadyDone]);
  });

  test('some devices make them stronger only against cities, in a rally of the lord, or on his wall', async () => {
    const { player, lord, ml, nearest, order, rebels } = await lookAround('rich');
    const { stock } = lord.of(devices);
    // All devices are taken off first, so that the strength measured comes only from the three put
    // on here.
    for (const device of stock.all) device.slot = 0;
    for (const [at, tid] of [D.cloudLadder, D.bronzeBell, D.signalBell].entries())
      stock.add({ tid, lv: 0, slv: 0, slot: at + 1 });
    const city = nearest(({ t, lid, pt }) => t === ViewDotType.playerCity && !!lid && !pt);
    // A rally needs an alliance. This id belongs to none on the map, so the target doesn't become
    // an ally.
    worldOf(lord).alliance = { id: -1, name: '' };
    const rally = { warType: CityWarType.Combin, ctime: 300, acker: 1 as const };
    const orders = [
      order(WorldTaskType.rebel, rebels(ml + 1), 0, 1),
      order(WorldTaskType.city, city, 1, 2),
      { ...order(WorldTaskType.city, city, 2, 3), ...rally },
    ];
    expect(orders.map((each) => player.ask('CITY_CREATETASK_REQ', each).state)).toEqual([200, 200, 200]);
    // The fourth hero guards the wall, because the first three are marching.
    lord.of(guards).posts = new Map([[1, allHeroes(lord)[3].id]]);
    const shares = [
      ...[...worldOf(lord).armies.values()].map(({ army }) => army),
      ...defendersOf(lord).slice(0, 1),
    ].map(({ units: [{ hid, pos, attributes }] }) => {
      // Works out what the hero has without such devices and gives the surplus as a whole
      // percentage: 103 against 100 is 3.
      const usual = attributesAt(lord, sheetOf(lord, heroOf(lord, hid)), pos);
      const more = (id: number) => Math.round(100 * (attributes[id] / (usual.get(id) ?? 0) - 1));
      return [more(Attributes.armsAttack), more(Attributes.armsDefence)];
    });
    // In order: against rebels nothing, against a city 3 percent of attack, in a rally against a
    // city 6, and on the wall 2 percent of defence.
    expect(shares).toEqual([
      [0, 0],
      [3, 0],
      [6, 0],
      [0, 2],
    ]);
  });

  test('what is missing is refused, and costs nothing', async () => {
    const { player, lord, home, ml, nearest, order, rebels } = await lookAround('mid');
    const hunt = order(WorldTaskType.rebel, rebels(ml + 1), 0, 1);
    // Changes the lord's record for a single request and puts it back when the march is refused,
    // so one case doesn't spoil the next. After an accepted march it is left alone, since soldiers
    // and costs have really gone.
    const refusal = (march: Partial<MarchOrder>, record: Partial<typeof lord.record> = {}) => {
      const before = { ...lord.record };
      Object.assign(lord.record, record);
      const { state } = player.ask('CITY_CREATETASK_REQ', { ...hunt, ...march });
      if (state !== 200) Object.assign(lord.record, before);
      return state;
    };
    const shielded = nearest(({ pt }) => !!pt);
    // The last two requests are the same. The first of them is accepted and sends the hero out,
    // which is why the second is refused.
    expect([
      refusal(home),
      refusal({ x: rebels(ml + 3).x, y: rebels(ml + 3).y }),
      refusal({ kn: 10 }, { v: 0, vp: 0 }),
      refusal({ kn: -1 }),
      refusal({}, { shas: 1 }),
      refusal({}, { f: 0, pf: 0 }),
      refusal({}, { inf: 0, cav: 0, arc: 0, adv: 0 }),
      refusal({ type: WorldTaskType.city, x: shielded.x, y: shielded.y }),
      refusal({}),
      refusal({}),
    ]).toEqual([
      ...[Reason.nothingThere, Reason.notReached, Reason.vipLevel, Reason.unknown, Reason.orders, Reason.resources],
      ...[Reason.troops, Reason.shielded, 200, Reason.heroOut],
    ]);
    // More heroes march one at a time until the limit of armies is reached. Only the last answer
    // is checked, so the limit may be met earlier.
    const more = [1, 2, 3, 4, 5].map((at) => refusal(order(WorldTaskType.rebel, rebels(ml + 1), at, at + 1)));
    expect(more.at(-1)).toBe(Reason.armiesOut);
  });
});

test.each([
  ['attack', 'wars'],
  ['strike', 'rsbMsgs'],
] as const)('a city without troops is robbed: %s', async (visit, key) => {
  const { player, lord } = await lookAround('poor');
  let lost: readonly Reward[] | undefined;
  // Sets the stock, lets the visitor come in 20 seconds and returns the change, which is negative
  // after a robbery. On the way it checks that the city tells of the visitor before he strikes and
  // no longer does so afterwards. `lost` keeps the loss that the report names.
  const wood = (stock = warehouseOf(lord).safe + 100_000) => {
    lord.record.w = stock;
    visits[visit](lord, 20);
    expect(JSON.stringify(player.ask('CITY_LOAD_REQ').body[key])).toContain('"mid"');
    clock.advance(21 * second);
    lost = player.pushes('MAIL_PUSH').at(-1)?.reps?.[0].lo;
    expect(JSON.stringify(player.ask('CITY_LOAD_REQ').body[key] ?? [])).toBe('[]');
    return lord.count(Resources.wood) - stock;
  };
  // Without soldiers of his own the lord depends on the guest on his wall.
  Object.assign(lord.record, { inf: 0, cav: 0, arc: 0, adv: 0, pw: 0 });
  const guests = () => lord.of(wall).helpers;
  // The guest on the wall fights when there is nobody else, and goes home when he has lost all his troops.
  const troops = () =>
    guests()
      .flatMap(({ army }) => army.units)
      .reduce((sum, { trp }) => sum + trp, 0);
  const before = troops();
  const name = guests()[0]?.army.name;
  // The first visit is for the guest, who has to fight it. The amount that it returns is not used.
  wood();
  // The lord reads who has held his walls, and others whose guest that was.
  const [report] = lord.of(mailbox).reports;
  expect([report.tid, report.fill?.[1]]).toEqual([273, name]);
  const { tid = 0, fill = [] } = toldToOthers(lord, report);
  // Fills in the placeholders `{0}`, `{1}` and so on, as a reader would see the text.
  const told = fill.reduce(
    (text, value, at) => text.replace(`{${at}}`, value),
    lord.tables.text('mail_report', tid, 'content'),
  );
  expect(told).toContain(`${name}, a guest of ${lord.record.n},`);
  expect(troops()).toBeLessThan(before);
  // Now nobody defends the city. The change in stock is compared loosely with 4000, and the report
  // must name exactly 5000.
  lord.of(wall).helpers = [];
  expect(wood()).toBeLessThan(-4000);
  expect(lost).toEqual([{ k: Resources.wood, v: 5000 }]);
  // The Warehouse protects as much as this.
  expect([wood(100_000) >= 0, lost]).toEqual([true, undefined]);
});

test('the report of a victory over a city shows the hero who was taken, and he is led to the Prison', async () => {
  const { player, lord, nearest, order } = await lookAround('rich');
  const state = lord.of(prison);
  // Emptied so that the first captive is the one taken in this fight.
  state.captives = [];
  // At 0 the capture, otherwise a matter of luck, happens.
  vi.spyOn(lord.realm, 'chance').mockReturnValue(0);
  const march = order(
    WorldTaskType.city,
    nearest(({ t, lid, pt, al = 0 }) => t === ViewDotType.playerCity && !lid && !pt && al < 60),
  );
  // Three times the usual number of soldiers, so that the city is beaten.
  player.ask('CITY_CREATETASK_REQ', { ...march, htrp: march.htrp?.replaceAll(':2000', ':6000') ?? '' });
  clock.advance(3600 * second);
  const [report] = player.pushes('MAIL_PUSH').flatMap(({ reps = [] }) => reps);
  expect(report?.f?.[0]?.jail).toMatchObject([{ id: state.captives[0]?.hid }]);
  const states = player.pushes('JAIL_UPDATE_PUSH').map(({ cv }) => cv?.[0]?.st);
  // The last two updates show him first being led away and then in the Prison.
  expect(states.slice(-2)).toEqual([CaptiveStatus.ESCORT, CaptiveStatus.CUSTODY]);
});

describe('an enemy on his way', () => {
  // Sends an enemy who arrives in 60 seconds and finds his city from the warning. `isHeld` stays
  // true as long as no report tells of an attack by him on the lord, so it shows whether he has
  // struck.
  const setOut = async () => {
    const { player, lord } = await lookAround('mid');
    visits.attack(lord, 60);
    const [war] = player.pushes('CASTLEWAR_PUSH');
    const foe = worldOf(lord).land.at({ x: war.sx ?? 0, y: war.sy ?? 0 }) as Place;
    const isHeld = () => !lord.of(mailbox).reports.some(({ blo, sn }) => blo === 0 && sn === war.sn);
    return { player, lord, war, foe, isHeld };
  };

  test.each<[string, (player: Player) => number]>([
    ['the city moves', (player) => player.ask('CITY_MIGRATE_REQ', { type: 0, ifBuy: 1 }).state],
    [
      'a peace shield rises',
      (player) => player.ask('ITEM_BACKPACK_USE_REQ', { useItem: `${Items.shield8Hours}:1;`, type: 1 }).state,
    ],
  ])('turns round as %s, and rebels do; only the trial goes on', async (_what, evade) => {
    const { player, lord, war, isHeld } = await setOut();
    // Only the case with the shield uses this item.
    lord.gain([[Items.shield8Hours, 1]]);
    // Rebels and the trial are sent along with the enemy, to see which of them are turned away.
    visits.strike(lord, 60);
    visits.invasion(lord, 60);
    clock.advance(20 * second);
    expect(evade(player)).toBe(200);
    expect([player.pushes('CASTLEWAR_PUSH'), player.pushes('WORLD_REBELSRIBES_PUSH').at(-1)]).toEqual([
      [expect.objectContaining({ wid: war.wid, cd: 0 })],
      { rsbMsgs: [] },
    ]);
    // After the evasion the city must load without enemy or rebels, while the trial is still
    // announced.
    expect(player.ask('CITY_LOAD_REQ').body).toMatchObject({ wars: [], rsbMsgs: [], iw: { npc: 1 } });
    expect(worldOf(lord).marches.get(war.mid ?? 0)?.state).toBe(TaskState.back);
    clock.advance(61 * second);
    // The time of arrival has passed without an attack, and prosperity is still full.
    expect([isHeld(), lord.record.pro]).toEqual([true, lord.record.pm]);
  });

  test('has struck before his alliance takes in a lord who is away', async () => {
    const { player, lord, war, isHeld } = await setOut();
    player.leave();
    // The enemy was due long ago. Joining his own alliance now must not undo an attack that fell
    // before it.
    clock.advance(3600 * second);
    enter(leaguesOf(lord.realm).get(war.sl ?? 0) as League, personOf(lord), lord.now);
    expect(isHeld()).toBe(false);
  });

  test.each<[string, (lord: Lord, foe: Place) => void]>([
    [
      'who was beaten himself a moment ago',
      ({ now }, foe) => Object.assign(foe, { losses: { at: now, troops: new Map(), goods: new Map() } }),
    ],
    ['whom the lord has befriended', (lord, { neighbour }) => lord.of(social).friends.add(neighbour?.id ?? 0)],
  ])('is nobody %s', async (_who, change) => {
    const { player, lord, war, foe } = await setOut();
    // Marks him as free to march again, so that only the change made next can keep him away.
    foe.away = undefined;
    change(lord, foe);
    visits.attack(lord, 60);
    // The list still holds the first warning from `setOut`. The second attack must come from
    // somebody else.
    expect(player.pushes('CASTLEWAR_PUSH').map(({ sn }) => sn === war.sn)).toEqual([true, false]);
  });

  test('is missing at home until he is back, and whoever has fallen comes back with time', async () => {
    const { player, lord, foe } = await setOut();
    const atHome = () => troopsIn(garrisonOf(lord, foe, foe.neighbour as Neighbour));
    const whole = troopsIn(armyOf(lord, foe.neighbour as Neighbour));
    const before = atHome();
    clock.advance(59 * second);
    // 59 of the 60 seconds to the lord's city have passed, so his soldiers are still missing at
    // home.
    const onHisWay = atHome();
    expect(player.ask('WORLD_SCOUT_REQ', { x: foe.dot.x, y: foe.dot.y }).state).toBe(200);
    const { ep = 0 } = player.ask('MAIL_REPORT_SCOUTED_REQ', { x: foe.dot.x, y: foe.dot.y }).body.rpt ?? {};
    // `ep` is what is left of the report's lifetime in milliseconds, so the difference from the
    // full lifetime is its age.
    const age = lord.tables.setting('mail_init', 'mailTime') - ep / 1000;
    // It shows him until he is home.
    expect(lord.tables.setting('world_init', 'displayTime') - age).toBeCloseTo(61, 0);
    clock.advance(61 * second);
    // He is back now, but with the losses of his attack; eight hours later his army is whole
    // again.
    expect([before, onHisWay, atHome() < whole]).toEqual([0, 0, true]);
    clock.advance(8 * 3600 * second);
    expect(atHome()).toBe(whole);
  });

  test('who joins the lord’s alliance does him no harm', async () => {
    const { lord, foe, isHeld } = await setOut();
    // A league other than the enemy's, so that it is he who has to change sides and not the lord.
    const league = [...leaguesOf(lord.realm).values()].find(({ id }) => id !== foe.dot.lid) as League;
    enter(league, personOf(lord), lord.now);
    changeSides(lord, foe.neighbour?.id ?? 0, league.alliance);
    clock.advance(61 * second);
    expect(isHeld()).toBe(true);
  });

  test('who becomes an ally turns round, and so does the army that was sent against him', async () => {
    const { player, lord, war, foe, isHeld } = await setOut();
    // Read before the lord's own army leaves: the orders that it costs must come back when it
    // turns round.
    const orders = lord.record.shas;
    const [{ id }] = allHeroes(lord);
    const { x, y } = foe.dot;
    const march = { type: WorldTaskType.city, x, y, hids: `1:${id}`, htrp: `${id}:2000` };
    expect(player.ask('CITY_CREATETASK_REQ', march).state).toBe(200);
    // The lord joins the alliance of his attacker while both armies are on their way.
    const league = leaguesOf(lord.realm).get(war.sl ?? 0) as League;
    enter(league, personOf(lord), lord.now);
    expect(player.pushes('CASTLEWAR_PUSH')).toEqual([expect.objectContaining({ wid: war.wid, cd: 0 })]);
    expect(player.ask('CITY_LOAD_REQ').body.wars).toEqual([]);
    clock.advance(100 * second);
    expect([isHeld(), lord.record.shas, worldOf(lord).armies.size]).toEqual([true, orders, 0]);
    // A letter names the former enemy, against whom the army is no longer needed.
    expect(lord.of(mailbox).mails.find(({ tid }) => tid === 57)?.fi).toEqual([war.sn]);
  });
});

describe('neighbours attack a lord by themselves', () => {
  const day = 86_400 * second;
  /** Whether each of those who have come while he was away was beaten off by whoever met him first. */
  const whileAway = async (account: string, days: number, prepare: (lord: Lord) => void) => {
    const { player, lord } = await lookAround(account);
    // Ten minutes of play come before the preparation, so the absence doesn't begin with a fresh
    // world.
    clock.advance(600 * second);
    prepare(lord);
    player.ask('CITY_LOAD_REQ');
    player.leave();
    // Clears older reports, so that each one found later comes from the absence. The list of
    // results then also tells how many attacks there were.
    lord.of(mailbox).reports = [];
    clock.advance(days * day);
    await Player.enter(server, account);
    return lord.of(mailbox).reports.map(({ blo, isuc, f }) => blo === 0 && isuc === 0 && f?.length === 1);
  };
  // Returns a function, so that the table below can name a preparation without carrying it out
  // yet.
  const have = (troops: number) => (lord: Lord) =>
    Object.assign(lord.record, { inf: troops, cav: troops, arc: troops, adv: troops });
  // Lifts a beginner to a level and gives him two heroes and some soldiers. His first shield is
  // ended, since it would hide what the level decides.
  const rise = (lv: number) => (lord: Lord) => {
    lord.gain([heroId('guanYu'), heroId('ganNing')].map((hero) => [hero, 1]));
    Object.assign(have(500)(lord), { lv });
    endBuff(lord, Buffs.shield8Hours);
  };

  // Each row has a title, an account, the days away, a preparation and the result expected:
  // `[true]` for one attack beaten off, an empty list for none. With the same preparation, level 8
  // draws an attack and level 7 does not.
  test.each<[string, string, number, (lord: Lord) => void, boolean[]]>([
    ['once while he is away, and can be beaten off', 'mid', 6, () => {}, [true]],
    ['with fewer troops if he has few', 'mid', 6, have(500), [true]],
    ['seldom', 'mid', 1, () => {}, []],
    ['also if he began with the first chapter', 'Ann', 6, rise(8), [true]],
    ['not before the world is open to him', 'Ann', 6, rise(7), []],
    ['not while he has a peace shield', 'mid', 2, (lord) => lord.gain([[Buffs.shield8Hours, 5]]), []],
    ['not if he has nobody to fight them', 'poor', 6, (lord) => Object.assign(lord.of(wall), { helpers: [] }), []],
  ])('%s', async (_, account, days, prepare, expected) => {
    expect(await whileAway(account, days, prepare)).toEqual(expected);
  });
});

test.each([
  ['city', WorldTaskType.city, ({ t, lid, pt }: DotRecord) => t === ViewDotType.playerCity && !lid && !pt],
  ['vein', WorldTaskType.mine, ({ t, oid }: DotRecord) => t === ViewDotType.mine && !!oid],
] as const)(
  'an attack on a %s that fails gives its lord back nothing that he has lost there',
  async (_, type, isFoe) => {
    const { player, lord, home, order } = await lookAround('rich');
    const foe = worldOf(lord).land.nearest(home, ({ dot, neighbour }) => !!neighbour && isFoe(dot)) as Place;
    const neighbour = foe.neighbour as Neighbour;
    const has = () => [troopsIn(garrisonOf(lord, foe, neighbour)), goodsIn(lord, foe, Resources.wood)];
    const whole = has();
    const army = armyOf(lord, neighbour);
    // Half the soldiers and all the wood are written off beforehand, so the place starts far below
    // its full strength.
    const half = { ...army, units: army.units.map((unit) => ({ ...unit, trp: Math.floor(unit.trp / 2) })) };
    despoil(lord, foe, neighbour, half, [[Resources.wood, whole[1]]]);
    const [{ id }] = allHeroes(lord);
    // A single soldier is sure to lose. His attack must not replace the older losses with its own
    // small ones.
    player.ask('CITY_CREATETASK_REQ', { ...order(type, foe.dot, 0, 1), htrp: `${id}:1` });
    const [{ seconds }] = worldOf(lord).armies.values();
    clock.advance((seconds + 1) * second);
    // Something may have grown back during the march, hence 0.6 and not exactly a half.
    for (const [at, now] of has().entries()) expect(now).toBeLessThan(0.6 * whole[at]);
  },
);

test('the search leads to nobody to whom an army is on its way', async () => {
  const { player, home, ml, order, rebels } = await lookAround('mid');
  const range = { ...home, min: ml + 1, max: ml + 1, type: SearchKind.rebel, r: 1 } as const;
  const find = () => player.ask('WORLD_FIND_REQ', range).body.vos?.map(({ x, y }) => `${x},${y}`) ?? [];
  const { x, y } = rebels(ml + 1);
  expect(find()).toContain(`${x},${y}`);
  player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.rebel, { x, y } as DotRecord, 0, 1));
  const found = find();
  // The search must still find others; an empty list would also lack the target.
  expect([found.length > 0, found.includes(`${x},${y}`)]).toEqual([true, false]);
  // Looking from the very tile of the target must lead elsewhere as well.
  const next = player.ask('WORLD_FINDPOINTS_REQ', { lv: ml + 1, cType: SearchCategory.rebel, cs: 1, x, y }).body;
  expect(next).not.toMatchObject({ x, y });
});

test('it leaves out a resource site at one of whose places an army gathers', async () => {
  const { player, lord, home, nearest, order } = await lookAround('rich');
  // The army goes to the second part of a site, while the search names a site by its first part.
  // The site must drop out although that first part is free.
  const { x, y, tid = 0 } = nearest(({ t, oid, pi }) => t === ViewDotType.mine && !oid && pi === 2);
  const level = lord.tables.number('world_mine', tid, 'level');
  const range = { ...home, min: level, max: level, type: SearchKind.mind, r: 1 } as const;
  // The position under which the search lists the whole site.
  const site = wholeSite(lord, worldOf(lord).land.at({ x, y }) as Place)[0].dot;
  const isFound = () => player.ask('WORLD_FIND_REQ', range).body.vos?.some((vo) => vo.x === site.x && vo.y === site.y);
  expect(isFound()).toBe(true);
  expect(player.ask('CITY_CREATETASK_REQ', order(WorldTaskType.mine, { x, y } as DotRecord, 0, 1)).state).toBe(200);
  expect(isFound()).toBe(false);
});

test.each([
  ['a site at which a lord gathers', ({ t, oid }: DotRecord) => t === ViewDotType.mine && !!oid, 'world_mine'],
  ['a city of the realm', ({ t }: DotRecord) => t === ViewDotType.systemCity, 'world_city'],
  ['an alliance’s depot', ({ t }: DotRecord) => t === ViewDotType.depot, 'league_depot'],
] as const)('%s that is shown to others has its name', async (_what, isShown, table) => {
  const { player, lord, dots } = await lookAround('mid');
  const {
    x,
    y,
    s = 0,
    tid = s,
  } = [...dots, ...worldOf(lord).land.systemCities.map(({ dot }) => dot)].find(isShown) ?? dots[0];
  expect(player.ask('WORLD_SHAREDOT_REQ', { x, y, ca: 1 }).state).toBe(200);
  const f = [lord.tables.text(table, tid, 'name'), x, y];
  expect(player.pushes('CHAT_MSG_PUSH')[0].msgs).toMatchObject([{ f }]);
});

test('the map shows a peace shield, a new look and a higher Palace of the own city at once', async () => {
  const { player, lord } = await lookAround('rich');
  // Takes the first push that shows the own city. The requests between the checks make sure that
  // each check sees a new one.
  const own = () => player.pushes('VIEWDOT_PUSH').find(({ v }) => v.qq === lord.record.id)?.v;
  lord.gain([[Buffs.shield8Hours, 1]]);
  // The shield was given on the server alone; this request lets the map learn of it.
  player.ask('BUFF_LOAD_REQ');
  expect(own()?.pt).toBeGreaterThan(0);
  player.ask('BUILD_ACT_USE_DEC_REQ', { did: 101, time: 7 });
  expect(own()?.did).toBe(101);
  player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: Buildings.palace, t: 2 });
  expect(own()?.lv).toBe(levelOf(lord, Buildings.palace));
});

test('a beaten city lacks what has fallen and been taken, and has it again with time, as its prosperity', async () => {
  const { player, lord, nearest, order } = await lookAround('rich');
  // Without alliance or shield it can be attacked, and with full prosperity each later drop comes
  // from this test.
  const city = nearest(
    ({ t, lid, pt, al = 0, pro, pl }) => t === ViewDotType.playerCity && !lid && !pt && al < 60 && pro === pl,
  );
  // Returns soldiers, goods and prosperity, the first two from the newest report. The player is a
  // parameter because the lord later comes back as a new one.
  const scout = (by = player) => {
    by.ask('WORLD_SCOUT_REQ', { x: city.x, y: city.y });
    const [{ armys = [], ob = [] }] = lord.of(mailbox).reports;
    const troops = armys[0]?.fs?.reduce((sum, { to = 0 }) => sum + to, 0) ?? 0;
    const { pro = 0 } = by.ask('WORLD_LOADDOT_REQ', { x: city.x, y: city.y }).body.dot ?? {};
    return [troops, ob.reduce((sum, { v }) => sum + v, 0), pro];
  };
  const whole = scout();
  const march = order(WorldTaskType.city, city);
  player.ask('CITY_CREATETASK_REQ', { ...march, htrp: march.htrp?.replaceAll(':2000', ':6000') ?? '' });
  const [army] = worldOf(lord).armies.values();
  clock.advance((army.seconds + 1) * second);
  const { f: [fight] = [], ob = [] } = lord.of(mailbox).reports.find(({ blo }) => blo === 1) ?? {};
  // Merit is earned by the fight and not taken from the city, so it must not count among its
  // losses.
  const taken = ob.filter(({ k }) => k !== Resources.merit);
  const beaten = scout();
  // No soldiers remain, the goods are fewer by exactly what was taken, and prosperity falls to 60
  // percent, rounded down: 155 becomes 93.
  expect(beaten).toEqual([0, whole[1] - taken.reduce((sum, { v }) => sum + v, 0), Math.floor(whole[2] * 0.6)]);
  // The fight tells of prosperity after it, before it, and of the change, which is negative.
  expect([fight.defe?.p, fight.defe?.pm, fight.defe?.pc]).toEqual([beaten[2], whole[2], beaten[2] - whole[2]]);
  // Nobody else marches while he looks elsewhere.
  player.ask('WORLD_WINUPDATE_REQ', { st: 0 });
  clock.advance(4 * 3600 * second);
  // Four hours bring back some of all three, and another day the rest.
  for (const [at, now] of scout().entries()) expect(now).toBeGreaterThan(beaten[at]);
  player.leave();
  clock.advance(24 * 3600 * second);
  expect(scout(await Player.enter(server, 'rich'))).toEqual(whole);
});

test('a higher Watchtower tells earlier of an enemy, who has been on his way for as long as ever', async () => {
  const { player, lord } = await lookAround('mid');
  // Sets the tower's level directly and then sends an enemy and rebels. The pushes are compared as
  // text because they keep the times at different depths.
  const warning = (lv: number) => {
    lord
      .of(city)
      .buildings.set(Buildings.watchtower, { tid: Buildings.watchtower, loc: Buildings.watchtower, lv, rl: 0 });
    visits.attack(lord);
    visits.strike(lord);
    return ['CASTLEWAR_PUSH', 'WORLD_REBELSRIBES_PUSH'].map((name) =>
      JSON.stringify(player.pushes(name as 'CASTLEWAR_PUSH').at(-1)),
    );
  };
  // The warning grows by 4 seconds with each level in these cases: 60 + 4 × 10 = 100. The whole
  // way stays at 180 seconds, so at level 30 it is seen from its start.
  for (const [level, seconds] of [
    [1, 64],
    [10, 100],
    [30, 180],
  ])
    for (const told of warning(level)) expect(told).toContain(`"cd":${seconds},"tcd":180`);
});

test('traps fell a part of an enemy before he meets anybody, are used up by it, and stand in the report', async () => {
  const { player, lord } = await lookAround('mid');
  const { stock } = lord.of(traps);
  // A copy, because the attack uses up the stock itself.
  const before = new Map(stock);
  // Gives the traps named in the report and the soldiers with whom the enemy went into the fight
  // after them.
  const attack = () => {
    visits.attack(lord, 20);
    clock.advance(21 * second);
    const report = player.pushes('MAIL_PUSH').at(-1)?.reps?.[0];
    const [{ traps: sprung = [], offF = [] } = {}] = report?.f ?? [];
    return { sprung, troops: offF.reduce((sum, { tx = 0 }) => sum + tx, 0) };
  };
  const first = attack();
  const kindOf = (trap: number) => lord.tables.number('build_trap', trap, 'type');
  // `n` is the number of traps before the attack, and `n - c` what is left of them afterwards. The
  // report names traps by id and the stock by kind, hence the translation.
  expect(new Map(first.sprung.map(({ id, n }) => [kindOf(id), n]))).toEqual(before);
  expect(new Map(first.sprung.map(({ id, c, n }) => [kindOf(id), n - c]))).toEqual(stock);
  const felled = first.sprung.reduce((sum, { k }) => sum + k, 0);
  // The felled are no longer among the soldiers in the fight, so both together make the whole
  // army. About a quarter of it falls, give or take 0.05.
  expect(felled / (felled + first.troops)).toBeCloseTo(0.25, 1);
  // With the traps switched off the same attack must not set off any, although some may be left.
  lord.of(wall).hasTraps = false;
  expect(attack().sprung).toEqual([]);
});

test('a member of an alliance who lives near the lord has the army of a neighbour with the same power', async () => {
  const { lord } = await leader('mid1', 30);
  const { land } = worldOf(lord);
  const soldiers = (neighbour: Neighbour) => troopsIn(armyOf(lord, neighbour));
  const neighbours = [...land.places].flatMap((place) => (isNeighbourCity(place) ? (place.neighbour ?? []) : []));
  // Compares each member with a neighbour whose power differs by less than a tenth. Members
  // without such a neighbour are left out.
  const ratios = (leagueOf(lord)?.madeUp() ?? []).flatMap(({ person }) => {
    const { power } = person();
    const equal = neighbours.find(({ level }) => Math.abs(powerAt(level) / power - 1) < 0.1);
    return equal ? soldiers(asNeighbour(lord, person())) / soldiers(equal) : [];
  });
  // Without this check, too few pairs could make the next one pass for nothing.
  expect(ratios.length).toBeGreaterThan(5);
  expect(ratios.filter((ratio) => ratio < 0.7 || ratio > 1.4)).toEqual([]);
});

test.each([
  ['who plays reads that his peace shield ends in an hour', 'mid', true, 1],
  ['who is away does not', 'mid', false, 0],
  ['nor does who can’t be attacked', 'Ann', true, 0],
])('%s', async (_what, account, plays, letters) => {
  const player = await Player.enter(server, account);
  const { lord } = server;
  lord.gain([[Buffs.shield8Hours, 1]]);
  if (!plays) player.leave();
  // The shield lasts 8 hours, so after 12 both the hour of the letter and the end of the shield
  // have passed.
  clock.advance(12 * 3600 * second);
  expect(lord.of(mailbox).mails.filter(({ tid }) => tid === 51)).toHaveLength(letters);
});
