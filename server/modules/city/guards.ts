import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import {
  ownSeatIn,
  type Positions,
  pairsText,
  placeOf,
  positions,
  positionsOf,
  seatIn,
} from '#modules/fight/embattle/data/lineUps.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { openPlaces, placesFor } from '../avatar/unlocks.ts';
import type { Hero } from '../hero/Hero.ts';
import { allHeroes, heroOf, sheetOf, strongest } from '../hero/heroes.ts';
import { attributesAt } from '../hero/sheet.ts';
import { troopsAtHome, troopsOfHero } from '../world/armies/troops.ts';

/** Who stands on the wall, and to whom the places belong. */
interface Manning {
  readonly line: Positions;
  readonly owners: Positions;
}

/** A manning that the client was told. */
interface Told extends Manning {
  /** By `clock.now()`. */
  readonly at: number;
}

interface Guards {
  /** Places on which the player has decided: whose they are, 0 for nobody's. All others belong to the strongest. */
  posts: Map<number, number>;
  /** Whom he has taken off: they stand nowhere until he puts them there. */
  readonly off: Set<number>;
  /** Who had to make room for others, and how many places their rows had then: of these none is theirs any more. */
  readonly displaced: Map<number, number>;
  /** Whose stand-ins he has taken off: nobody else stands in for these owners until they are back. */
  readonly unmanned: Set<number>;
  /** The formation that he has saved, if others would stand in by themselves. It holds as long as the same heroes are at home. */
  saved: { readonly line: Positions; readonly home: string } | undefined;
  /** How many he lets a hero lead; the others lead as many as they can. */
  readonly troops: Map<number, number>;
  /** The latest last. */
  told: Told[];
}

/** Milliseconds. What was told so shortly before a formation comes may have crossed it. */
const onTheWay = 1000;

/**
 * The lord's own heroes on the wall. Each place has an owner. While he is away or finds no soldiers, the strongest at home
 * stands in for him.
 */
export const guards: GameModule<Guards> = {
  state: () => ({
    posts: new Map(),
    off: new Set(),
    displaced: new Map(),
    unmanned: new Set(),
    saved: undefined,
    troops: new Map(),
    told: [],
  }),
};

export const isHome = ({ w, c, d }: Hero): boolean => !(w || c || d);

const heroesAtHome = (lord: Lord): string =>
  allHeroes(lord)
    .filter(isHome)
    .map(({ id }) => id)
    .join();

/** Gives the heroes free places in their rows, the first ones first: where they were last seen, if they can. */
function filled(
  lord: Lord,
  line: Positions,
  places: readonly number[],
  heroes: readonly Hero[],
  isAllowed = (_line: Positions) => true,
): Positions {
  const seen = toldGuards(lord);
  let all = line;
  for (const { id } of heroes) {
    const free = placesFor(lord, id).filter((place) => places.includes(place) && !all[place]);
    const place = free.find((each) => seen[each] === id) ?? free[0];
    if (!place || placeOf(all, id)) continue;
    const more = { ...all, [place]: id };
    if (isAllowed(more)) all = more;
  }
  return all;
}

/** Whether everybody finds soldiers: they are shared out by position. A lord without any sends his heroes all the same. */
function haveSoldiers(lord: Lord, line: Positions): boolean {
  const most = ([place, id]: [string, number]) =>
    lord.of(guards).troops.get(id) ??
    attributesAt(lord, sheetOf(lord, heroOf(lord, id)), Number(place)).get(AttrIds.TROOPS) ??
    0;
  const isServed = (id: number, before: [string, number][]) => {
    const kind = troopsOfHero(lord, id);
    const rivals = before.filter(([, other]) => troopsOfHero(lord, other) === kind);
    return lord.count(kind) > rivals.reduce((sum, each) => sum + most(each), 0);
  };
  const hasNone = troopsAtHome(lord).every(([, count]) => count === 0);
  return hasNone || Object.entries(line).every(([, id], at, all) => isServed(id, all.slice(0, at)));
}

/** To whom the places belong, wherever these heroes are now. */
function ownersOf(lord: Lord): Positions {
  const { posts, off, displaced } = lord.of(guards);
  const open = openPlaces(lord);
  const decided = positionsOf(positions.map((place) => (open.includes(place) ? posts.get(place) : 0)));
  const undecided = open.filter((place) => !posts.has(place));
  const isEntitled = ({ id }: Hero) => !off.has(id) && (displaced.get(id) ?? 0) < placesFor(lord, id).length;
  return filled(lord, decided, undecided, strongest(lord).filter(isEntitled));
}

/** Who stands on the wall now. Also drops the formation that the player has saved, once it holds no longer. */
export function guardsOf(lord: Lord, owners = ownersOf(lord)): Positions {
  const state = lord.of(guards);
  // A hero has left or come home since it was saved: the strongest stand in again, also when all are back.
  if (state.saved?.home !== heroesAtHome(lord)) state.saved = undefined;
  const { off, unmanned } = state;
  const saved = state.saved?.line;
  const isServed = (each: Positions) => haveSoldiers(lord, each);
  let line: Positions = {};
  for (const heroes of [owners, saved ?? {}]) {
    for (const place of positions) {
      const hero = heroes[place];
      if (!hero || line[place] || placeOf(line, hero) || !isHome(heroOf(lord, hero))) continue;
      const more = { ...line, [place]: hero };
      if (isServed(more)) line = more;
    }
  }
  const staysEmpty = (place: number) => unmanned.has(owners[place] ?? 0) || (saved && !saved[place]);
  const vacant = positions.filter((place) => owners[place] && !line[place] && !staysEmpty(place));
  const others = strongest(lord).filter((hero) => isHome(hero) && !off.has(hero.id));
  return filled(lord, line, vacant, others, isServed);
}

/** Whom the lord could put there: the strongest who are at home. */
export const strongestLine = (lord: Lord): Positions =>
  filled(lord, {}, openPlaces(lord), strongest(lord).filter(isHome), (line) => haveSoldiers(lord, line));

/** Notes what the client is told. `isReply`: it has asked, and so goes by this from now on. */
export function tellGuards(lord: Lord, isReply: boolean): Positions {
  const state = lord.of(guards);
  const owners = ownersOf(lord);
  const line = guardsOf(lord, owners);
  for (const hero of Object.values(line)) state.unmanned.delete(hero);
  state.told = [...(isReply ? [] : lately(state)), { line, owners, at: clock.now() }];
  return line;
}

/** Who stood there when the client was last told. */
export const toldGuards = (lord: Lord): Positions => lord.of(guards).told.at(-1)?.line ?? {};

/** What was told last, and what the client may still go by. */
const lately = ({ told }: Guards): Told[] =>
  told.filter((_, at) => (told[at + 1]?.at ?? Number.POSITIVE_INFINITY) > clock.now() - onTheWay);

/** Nobody stands there until the player puts somebody. */
export function withdraw(lord: Lord): void {
  const state = lord.of(guards);
  for (const place of positions) state.posts.set(place, 0);
  for (const each of [state.off, state.displaced, state.unmanned]) each.clear();
  state.saved = undefined;
}

/** The player has saved a formation. Only that counts in which it differs from the one that he was told. */
export function saveGuards(lord: Lord, sent: Positions, troops: ReadonlyMap<number, number>): void {
  const state = lord.of(guards);
  const told = toldFor(state, sent);
  const owners = moveOwners(state, sent, told);
  takeOff(state, sent, told, owners);
  putThere(lord, sent, told, owners);
  for (const hero of Object.values(sent)) {
    const count = troops.get(hero) ?? 0;
    if (count > 0) state.troops.set(hero, count);
    else state.troops.delete(hero);
  }
  state.saved = undefined;
  if (pairsText(guardsOf(lord)) !== pairsText(sent)) state.saved = { line: sent, home: heroesAtHome(lord) };
}

/** Out of which manning the player has made `sent`: of all that his page may have shown, the one with the fewest changes. */
function toldFor(state: Guards, sent: Positions): Manning {
  const missing = (from: Positions, to: Positions) => Object.values(from).filter((hero) => !placeOf(to, hero)).length;
  const changes = ({ line }: Told) => missing(sent, line) + missing(line, sent);
  return sortedBy(lately(state).toReversed(), changes)[0] ?? { line: {}, owners: {} };
}

/** Places go with the owners whom the player has moved. Gives the owners of all places after that. */
function moveOwners({ posts }: Guards, sent: Positions, { line, owners }: Manning): Positions {
  const before = new Map(posts);
  const newOwners: Record<number, number> = {};
  for (const place of positions) {
    const to = ownSeatIn(sent, line, owners, place);
    const owner = owners[place] ?? 0;
    newOwners[to] = owner;
    if (to === place) continue;
    if (owner || before.has(place)) posts.set(to, owner);
    else posts.delete(to);
  }
  return newOwners;
}

/** Whom the player has taken off without putting anybody there: an owner loses his place, a stand-in leaves it empty. */
function takeOff(state: Guards, sent: Positions, { line, owners }: Manning, newOwners: Positions): void {
  for (const place of positions) {
    const [hero, to] = [line[place], seatIn(sent, line, place)];
    if (!hero || placeOf(sent, hero) || sent[to]) continue;
    state.off.add(hero);
    if (hero === owners[place]) state.posts.set(to, 0);
    else state.unmanned.add(newOwners[to] ?? 0);
  }
}

/** Whom the player has newly put on the wall: the places are theirs from now on. */
function putThere(lord: Lord, sent: Positions, { line }: Manning, newOwners: Positions): void {
  const { posts, off, displaced } = lord.of(guards);
  for (const place of positions) {
    const [hero, owner] = [sent[place], newOwners[place]];
    if (!hero || placeOf(line, hero)) continue;
    for (const [other, id] of posts) if (id === hero) posts.delete(other);
    posts.set(place, hero);
    if (owner) displaced.set(owner, placesFor(lord, owner).length);
    for (const list of [off, displaced]) list.delete(hero);
  }
}
