import { type Chance, chanceFrom, oneOf } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import type { Realm } from '../../core/Realm.ts';
import type { Tables } from '../../core/Tables.ts';
import type { Alliance } from '../world/land/Place.ts';
import { alliancesOf } from '../world/land/Settler.ts';
import { powerAt } from '../world/land/strength.ts';
import { worldOf } from '../world/surroundings.ts';

/** About the power of a lord who has everything, so that players can measure themselves with those who are made up. */
export const greatestPower = 600_000;

/** Somebody with whom a lord can talk, and whom he can befriend or outrank. */
export interface Person {
  readonly id: number;
  readonly name: string;
  readonly level: number;
  readonly head: number;
  readonly frame: number;
  readonly vip: number;
  readonly power: number;
  readonly alliance: Alliance | undefined;
  /** Absent: the server has made him up. */
  readonly lord?: Lord;
}

/** The ids of citizens begin here. */
const firstId = 900_001;
/** How many citizens there are. */
const crowd = 70;
/** A neighbour's id is this and the key of a tile in the district for which he was made up. */
const neighbourIds = 1_000_000;

/** State that all lords of a server share: `const boardOf = perRealm(() => [])`. */
export const perRealm = <State>(make: (realm: Realm) => State) => once(make);

/** The name of somebody who is made up. */
export function madeUpName(tables: Tables, chance: Chance): string {
  const parts = (['first', 'mid', 'last'] as const).map((column) =>
    tables.rows('avatar_name').flatMap((row) => row[column] || []),
  );
  return parts.map((each) => oneOf(each, chance) ?? '').join('');
}

/** Modules that make up others than the citizens put in how to find them: their first and last id, and who each is. */
export const strangers: {
  ids: readonly [from: number, to: number];
  make: (tables: Tables, id: number) => Person;
  /** Strangers whom the lord meets now. */
  metBy: (lord: Lord) => readonly Person[];
}[] = [];

/** The made-up lords whom everybody on a server knows, the strongest first. Those of the next one bear the same names. */
export const citizensOf = perRealm((realm): readonly Person[] => {
  const { tables } = realm;
  const chance = chanceFrom(firstId);
  const heads = tables.rows('avatar_icon').slice(0, 12);
  const names = new Set<string>();
  while (names.size < crowd) names.add(madeUpName(tables, chance));
  return [...names].map((name, at) => ({
    id: firstId + at,
    name,
    level: Math.round(99 - at * 1.3),
    head: heads[at % heads.length].id,
    frame: 1,
    vip: Math.max(0, 12 - Math.floor(at / 4)),
    power: Math.round(greatestPower * 0.935 ** (at + chance() / 2)),
    alliance: at % 9 === 8 ? undefined : alliancesOf(realm)[at % 9],
  }));
});

/** Ids of the lords whom only their alliance knows: a hundred for each alliance, the first hundred for those without one. */
const comradeIds = 910_000;
const greatestComrade = 500_000;
/** Hundreds from this one on are lords without an alliance, too, as strong as those of the first. */
export const laterWanderers = 200;

/** The comrades of one alliance, as many as it can have. They are made when somebody first asks for them, the strongest first. */
export const comradesOf = perRealm(({ tables }) => {
  const known = new Map<number, readonly Person[]>();
  const parts = (['first', 'mid', 'last'] as const).map((column) =>
    tables.rows('avatar_name').flatMap((row) => row[column] || []),
  );
  const heads = tables.rows('avatar_icon').slice(0, 12);
  return (alliance: number): readonly Person[] => {
    const comrades = known.get(alliance) ?? [];
    if (comrades.length > 0) return comrades;
    const first = comradeIds + 100 * alliance;
    const chance = chanceFrom(first);
    const best = greatestComrade * 0.96 ** (alliance < laterWanderers ? alliance : 0);
    const made = Array.from({ length: 100 }, (_, at): Person => {
      const power = Math.round(best * 0.95 ** (at + chance()));
      const name = parts.map((each) => oneOf(each, chance) ?? '').join('');
      const level = Math.max(8, Math.round(12 + 80 * (power / greatestComrade) ** 0.4));
      const head = heads[at % heads.length].id;
      return { id: first + at, name, level, head, frame: 1, vip: at % 5, power, alliance: undefined };
    });
    known.set(alliance, made);
    return made;
  };
});

export function personOf(lord: Lord): Person {
  const { id, n: name, lv: level, icon: head, wig: frame, v: vip, s: power } = lord.record;
  return { id, name, level, head, frame, vip, power, alliance: worldOf(lord).alliance, lord };
}

/** Players and citizens. */
export const everybodyOf = (realm: Realm): Person[] => [
  ...[...realm.lords.values()].map(personOf),
  ...citizensOf(realm),
];

/** A player, a citizen, or a neighbour in this lord's world. */
export function findPerson(lord: Lord, id: number): Person | undefined {
  const player = lord.realm.lords.get(id);
  if (player) return personOf(player);
  if (id >= comradeIds && id < neighbourIds) {
    const at = id - comradeIds;
    return comradesOf(lord.realm)(Math.floor(at / 100))[at % 100];
  }
  if (!(id >= neighbourIds)) {
    const citizen = citizensOf(lord.realm).find((each) => each.id === id);
    return citizen ?? strangers.find(({ ids: [from, to] }) => id >= from && id <= to)?.make(lord.tables, id);
  }
  const tile = { x: Math.floor((id - neighbourIds) / 1000), y: id % 1000 };
  const { land } = worldOf(lord);
  if (!land.terrain.grid.isTile(tile.x, tile.y)) return undefined;
  // He may have moved.
  land.settle(tile, 2);
  const found = [...land.places].find(({ neighbour }) => neighbour?.id === id)?.neighbour;
  return found && { ...found, frame: 1, vip: 0, power: powerAt(found.level) };
}

/** All whom modules have made up besides the citizens. */
export const strangersOf = once((tables: Tables) =>
  strangers.flatMap(({ ids: [from, to], make }) =>
    Array.from({ length: to - from + 1 }, (_, at) => make(tables, from + at)),
  ),
);
