/*
 * Compares the powers and words that a player is told before a battle with how the battles then
 * go. The helpers make foes as pairs of an army and the power named for it, `matchOf` turns two
 * powers into a word, and `fight` or `strikeInTurn` plays the battles whose results are held
 * against fixed bounds. Each test first enters an account and then takes the lord from the shared
 * `server`. Levels, skills and line-ups are written straight into that lord, so this has to be
 * done before scores, armies or reports are read from him.
 */
import { expect, test } from 'vitest';
import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { positions } from '#modules/fight/embattle/data/lineUps.ts';
import { matchOf, powerOfFew, powerToBeatAll } from '#modules/fight/fight/MatchRules.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Tables } from '../../../core/Tables.ts';
import { openPlaces } from '../../avatar/unlocks.ts';
import { allHeroes, changed, heroes, heroOf, sheetOf, strongest } from '../../hero/heroes.ts';
import { powerOfHeroes } from '../../pvp/fighters.ts';
import { after, soldiersOf, strikeInTurn } from '../../world/armies/troops.ts';
import { camp, chief, isNeighbourCity, type Place } from '../../world/land/Place.ts';
import { armyOf } from '../../world/neighbours.ts';
import { dotOf } from '../../world/places.ts';
import { reportOf } from '../../world/reports.ts';
import { worldOf } from '../../world/surroundings.ts';
import type { Army } from './Army.ts';
import { fight } from './fight.ts';
import { madeUpArmy, powerOfMadeUp } from './lineUps.ts';
import { lordArmy } from './lordArmy.ts';
import { monsterArmy } from './monsters.ts';
import { scaled } from './raised.ts';

/**
 * `armyWith` uses these six for whatever power it is asked, so only the level tells one of its
 * armies from another.
 */
const lineUp = '1:20004;2:20011;3:20019;4:20025;5:20042;6:20039';

/** The weakest army of a made-up lord that has that power. */
const armyWith = (tables: Tables, power: number): Army => {
  // The first level that reaches the power is taken, so the army is the weakest one only while the
  // rows of `npc_ratio` rise in strength.
  for (const { level } of tables.rows('npc_ratio')) {
    const army = madeUpArmy(tables, lineUp, level);
    if (powerOfMadeUp(army) >= power) return army;
  }
  // Stops the test when even the last row is too weak, as a battle with a smaller army would prove
  // nothing about the power asked for.
  throw new Error(`No level has a power of ${power}`);
};

/** Each with the power that counts for the formation's words. */
type Foe = readonly [army: Army, power: number];

/**
 * A group can have fewer than six monsters, so its power goes through `powerOfFew` with the real
 * number of units before it is set against that of a lord's heroes.
 */
const ofGroup = (tables: Tables, group: number): Foe => {
  const army = monsterArmy(tables, group);
  return [army, powerOfFew(powerOfHeroes(tables, army), army.units.length, 6)];
};
const rebels = ({ tables }: Lord): Foe[] => tables.rows('world_rebel').map(({ group }) => ofGroup(tables, group));
/** Some of them are only four or five. */
const hunted = ({ tables }: Lord): Foe[] =>
  (['dongzhuo_npc', 'zhangjiao_npc', 'tribes_npc'] as const).flatMap((table) =>
    tables.rows(table).map(({ group }) => ofGroup(tables, group)),
  );
/**
 * Rows without monsters are dropped here, because `monsterArmy` refuses a group that has no row.
 */
const posts = ({ tables }: Lord): Foe[] =>
  tables.rows('dragon_base').flatMap(({ monsters }) => (monsters ? [ofGroup(tables, monsters)] : []));

/**
 * Stands beside `chief` and `camp` in the table of the card test. That test passes a third
 * argument to all three, which this one ignores.
 */
const tribesmen = (tile: Point, tid: number): Place => ({ dot: { t: ViewDotType.nm_rebel, ...tile, tid }, size: 2 });

/**
 * Places follow the order of the list: the heroes 20004 and 20011 become `1:20004;2:20011`. No
 * troops are named, so each hero leads all that he can.
 */
const armyWithHeroes = (lord: Lord, six: readonly { id: number }[]): Army =>
  lordArmy(lord, six.map(({ id }, at) => `${at + 1}:${id}`).join(';'));

/** The neighbours' armies after so many attacks of the lord's weakest heroes. */
const lords =
  (strikes: number, within = 16) =>
  (lord: Lord): Foe[] =>
    worldOf(lord)
      .land.around(worldOf(lord).home, within)
      .filter(isNeighbourCity)
      .flatMap(({ dot, neighbour }) => {
        if (!neighbour) return [];
        const weak = armyWithHeroes(lord, allHeroes(lord).slice(-6));
        // With 0 strikes the list is empty; with 2 the same weak army attacks twice in turn, and
        // what the neighbour has left becomes the foe.
        const foe = strikeInTurn(lord.realm, new Array<Army>(strikes).fill(weak), armyOf(lord, neighbour)).left;
        // The power is added up from a scouting report, so the tests use what the player reads and
        // not a sum of their own. A missing list or score counts as 0; a foe named with 0 makes
        // `own / power` infinite, and the first test skips it.
        const [seen] = reportOf(lord, { kind: 'scouting', dot, foe }).armys ?? [];
        return [[foe, (seen?.fs ?? []).reduce((sum, { sc = 0 }) => sum + sc, 0)]];
      });

/** As a newcomer's heroes are at that level if he has raised their skills so far. They are out, which changes no words. */
function grow(lord: Lord, level: number, skill: number): void {
  lord.record.lv = level;
  for (const { id } of lord.tables.rows('hero_info').slice(0, 18)) {
    // A hero whom the lord already has is not gained a second time, only brought to the level.
    if (lord.count(id) === 0) lord.gain([[id, 1]]);
    const hero = assign(heroOf(lord, id), { level, quality: 5, w: 1 });
    // `changed` follows both edits. The sheet is read between them, since the skills it lists at
    // the new level and quality tell which slots to raise.
    changed(lord, hero);
    for (const { slot } of sheetOf(lord, hero).skills) hero.skillLevels.set(slot, skill);
    changed(lord, hero);
  }
}

// Level and skill matter only for the account `new`, which is grown; its first two rows use the
// defaults 30 and 5, the third has 20 and 7.
test.each([
  ['new', 'posts', posts],
  ['new', 'hunted rebels', hunted],
  ['new', 'lords', lords(0, 24), 20, 7],
  ['mid', 'rebels', rebels],
  ['rich', 'rebels', rebels],
  ['mid', 'lords', lords(0)],
  ['rich', 'lords', lords(0)],
  ['rich', 'lords who were attacked before', lords(2)],
])(
  'what the formation tells %s of the strength of %s holds for heroes with full troops',
  async (account, _who, foesOf, level = 30, skill = 5) => {
    await Player.enter(server, account);
    const { lord } = server;
    const { tables } = lord;
    if (account === 'new') grow(lord, level, skill);
    // Each pair holds battles won and battles fought. The order of the keys matters, because the
    // shares are later unpacked by position.
    const share = { weaker: [0, 0], match: [0, 0], stronger: [0, 0] };
    const foes = foesOf(lord);
    // Against a few foes, chance decides less in more fights.
    const fights = foes.length < 50 ? 12 : 4;
    const places = openPlaces(lord).length;
    // The window moves on by three heroes, so neighbouring armies overlap. With 18 heroes and 6
    // open places it starts at 0, 3, 6, 9 and 12, which gives five armies from the front of the
    // list to its end.
    for (let from = 0; from + places <= allHeroes(lord).length; from += 3) {
      const heroes = allHeroes(lord).slice(from, from + places);
      const army = armyWithHeroes(lord, heroes);
      const own = heroes.reduce((sum, hero) => sum + sheetOf(lord, hero).score, 0);
      for (const [foe, power] of foes) {
        // Pairs far apart are left out, or sure outcomes would fill the shares: 400 against 1000
        // is skipped, 600 against 1000 is fought.
        if (own / power < 0.5 || own / power > 1.3) continue;
        // This is the pair inside `share` itself and not a copy, so the additions below fill the
        // table.
        const told = share[matchOf(tables.rows('fight_scoreregion'), own, power)];
        for (let seed = 1; seed <= fights; seed++) {
          told[0] += Number(fight(lord.realm, army, foe, { seed }).won);
          told[1] += 1;
        }
      }
    }
    // A word that was not told once gives 0 / 0, which is NaN and fails its comparison. So the
    // test also demands that all three words occur.
    const [weaker, match, stronger] = Object.values(share).map(([won, all]) => won / all);
    expect(weaker).toBeLessThan(0.1);
    expect(match).toBeGreaterThan(0.2);
    expect(match).toBeLessThan(0.8);
    expect(stronger).toBeGreaterThan(0.95);
  },
);

/** A newcomer has played on to that level and raised his skills so far. */
test.each([
  ['new', 9, 2],
  ['new', 14, 7],
  ['new', 17, 10],
  ['new', 25, 10],
  ['mid', 0, 0],
])(
  'what a scout names of another lord is true for %s, also where both powers are equal',
  async (account, level, skill) => {
    await Player.enter(server, account);
    const { lord } = server;
    const { tables } = lord;
    // Level 0 leaves the account's heroes as they are.
    if (level) grow(lord, level, skill);
    const places = openPlaces(lord);
    const six = strongest(lord).slice(0, places.length);
    // A line-up is saved with one entry for each of `positions`, empty where the place is not
    // open. With positions 1, 2, 3 and open places 1 and 3, heroes a and b give `a,,b`. The army
    // below puts the same heroes on the same places.
    const hids = positions.map((place) => six[places.indexOf(place)]?.id ?? '').join();
    lord.of(heroes).lineUps.set(0, { id: 0, name: '', hids });
    const army = lordArmy(lord, six.map(({ id }, at) => `${places[at]}:${id}`).join(';'));
    const own = six.reduce((sum, hero) => sum + sheetOf(lord, hero).score, 0);

    // A logarithm treats both directions alike: 0.8 lets through ratios from about 0.45 to 2.2.
    const isClose = ([foe]: Foe) => Math.abs(Math.log(own / powerOfHeroes(tables, foe))) < 0.8;
    const seen = lords(0, 32)(lord).filter(isClose).slice(0, 60);
    expect(seen.length).toBeGreaterThan(4);
    const won = { match: 0, stronger: 0 };
    for (const [foe, power] of seen) {
      // The named power may lie between the real one and its double, with a hundredth of slack at
      // either end.
      expect(power / powerOfHeroes(tables, foe)).toBeGreaterThan(0.99);
      expect(power / powerOfHeroes(tables, foe)).toBeLessThan(2.01);
      const told = (share: number) => matchOf(tables.rows('fight_scoreregion'), share * power, power);
      // Sixty shares from 0.6 to 1.19 in steps of 0.01; the ones for which the reader is told the
      // word are then fought.
      const shares = Array.from({ length: 60 }, (_, at) => 0.6 + at / 100);
      for (const word of ['match', 'stronger'] as const) {
        const so = shares.filter((share) => told(share) === word);
        // With 30 shares called a match, the ten battles take the entries 0, 3, 6 and so on to 27.
        // For `stronger` all ten take entry 0, the lowest share.
        for (let fought = 0; fought < 10; fought++) {
          // All over what is called even, and where the reader is just the stronger one.
          const share = so[word === 'match' ? Math.floor((fought * so.length) / 10) : 0];
          // Scaling brings the army to the wanted share of the named power, whatever the lord's
          // own is: with 500 of his own, 1000 named and a share of 0.9, the factor is 1.8.
          const { won: isWon } = fight(lord.realm, scaled(army, (share * power) / own), foe, { seed: 21 + fought });
          // Each win adds its part of all battles for the word, so the sums end as shares: with 60
          // foes a win adds 1/600.
          won[word] += Number(isWon) / (10 * seen.length);
        }
      }
    }
    expect(won.stronger).toBeGreaterThanOrEqual(0.95);
    expect(won.match).toBeGreaterThan(0.3);
    expect(won.match).toBeLessThan(0.7);
  },
);

test('a scout names the same power after weaker heroes have been sent somewhere', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const named = (sent: readonly { id: number }[]) => {
    lord.of(heroes).lineUps.set(0, { id: 0, name: '', hids: sent.map(({ id }) => id).join() });
    return lords(0)(lord).map(([, power]) => power);
  };
  // The heroes sent are the last three of the strongest-first list. Comparing whole lists also
  // demands the same neighbours in the same order.
  expect(named(strongest(lord).slice(-3))).toEqual(named([]));
});

test.each([
  [2, 8, 14],
  [3, 22, 8],
])('what a scout names is also true for army %i, of level %i with skills of level %i', async (number, level, skill) => {
  await Player.enter(server, 'new');
  const { lord } = server;
  const regions = lord.tables.rows('fight_scoreregion');
  grow(lord, 25, 6);
  const first = strongest(lord).slice(0, 6);
  lord.of(heroes).lineUps.set(0, { id: 0, name: '', hids: first.map(({ id }) => id).join() });
  // Picked before the levels change, while `first` still holds the six that stand in line-up 0.
  // `includes` compares the hero objects themselves.
  const others = allHeroes(lord).filter((hero) => !first.includes(hero));
  for (const hero of others) {
    hero.level = level;
    for (const { slot } of sheetOf(lord, hero).skills) hero.skillLevels.set(slot, skill);
    changed(lord, hero);
  }
  // The order is read again now that the others have their new levels. Army 2 takes the entries 0
  // to 5 of the rest, army 3 the entries 6 to 11.
  const army = strongest(lord)
    .filter((hero) => others.includes(hero))
    .slice(6 * (number - 2), 6 * (number - 1));
  const own = army.reduce((sum, hero) => sum + sheetOf(lord, hero).score, 0);
  const beaten = lords(0, 32)(lord).filter(([, power]) => matchOf(regions, own, power) === 'stronger');
  expect(beaten.length).toBeGreaterThan(10);
  const won = beaten.flatMap(([foe, power]) => {
    // Just the stronger one.
    const share = [0.95, 1].find((each) => matchOf(regions, each * power, power) === 'stronger') ?? 0;
    const attacker = scaled(armyWithHeroes(lord, army), (share * power) / own);
    // Five seeds give five numbers of 0 or 1 for each foe, so the mean of the flat list is the
    // share of battles won.
    return [1, 2, 3, 4, 5].map((seed) => Number(fight(lord.realm, attacker, foe, { seed }).won));
  });
  expect(won.reduce((sum, each) => sum + each, 0) / won.length).toBeGreaterThan(0.9);
});

test.each([
  ['chief', 'world_head', chief],
  ['stockade', 'world_camp', camp],
  ['host of the tribes', 'tribes_npc', tribesmen],
] as const)(
  'what the card of a %s names is enough for three armies and for six, and half of it too little',
  async (_who, table, of) => {
    await Player.enter(server, 'mid');
    const { lord } = server;
    const { tables } = lord;
    for (const { id, group } of tables.rows(table)) {
      const foe = monsterArmy(tables, group);
      // Any three armies beat so few.
      if (foe.units.length < 5) continue;
      const { ns = [] } = dotOf(lord, of({ x: 1, y: 1 }, id, 0));
      // The card can list another number of monsters than the group has, so the power is taken per
      // unit first: 1200 for six units and five on the card make 1000.
      const named = (powerOfHeroes(tables, foe) * ns.length) / foe.units.length;
      // The power is split evenly: 900 for three armies sends three of at least 300 each, one
      // after the other, against the same foe.
      const isBeaten = (armies: number, power: number) => {
        const army = armyWith(tables, power / armies);
        return strikeInTurn(lord.realm, new Array<Army>(armies).fill(army), foe).won;
      };
      // A single army manages with 0.67 of the power, whereas several weaker ones get all of it.
      // The position in the list shows which case failed.
      const beaten = [isBeaten(1, 0.67 * named), isBeaten(3, named), isBeaten(6, named), isBeaten(3, 0.5 * named)];
      expect(beaten).toEqual([true, true, true, false]);
    }
  },
);

test('what the formation names at a city is enough for one army to beat all of its guards, and three fifths of it too little', async () => {
  await Player.enter(server, 'mid');
  const { realm } = server.lord;
  const { tables } = realm;
  // Cities that share a group are tried once, with the soldiers of the last such row.
  const soldiersBy = new Map(tables.rows('world_city').map(({ group, armynum }) => [group, armynum]));
  for (const [group, soldiers] of soldiersBy) {
    const guards = monsterArmy(tables, group);
    // Guards come as whole armies, so a remainder counts as one more: 1000 soldiers in armies of
    // 300 make four.
    const armies = Math.ceil(soldiers / soldiersOf(guards));
    const named = powerToBeatAll(powerOfHeroes(tables, guards), armies);
    const beats = (power: number) => {
      // The same army goes on to the next guards with the losses of the last battle, and `every`
      // stops at its first defeat.
      let army = armyWith(tables, power);
      return Array.from({ length: armies }).every(() => {
        const { won, attacker } = fight(realm, army, guards);
        army = after(army, attacker);
        return won;
      });
    };
    // The group stands in both lists only so that a failure shows which one it was.
    expect([group, beats(named), beats(0.6 * named)]).toEqual([group, true, false]);
  }
});
