/*
 * Builds the units for one fight: the lord's own armies, two made-up ones for each peer of both
 * camps, and a neutral garrison for each point. muster brings these three sources into one shape,
 * then fills in the fields that start out the same way. An army keeps the strength it was mustered
 * with; what is left of it lives in the troops map, and standing joins the two when the present
 * strength is needed.
 */
import {
  CentralPlainsArmyState as ArmyState,
  CentralPlainsCamp as Camp,
  CentralPlainsPoint as Place,
} from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { PlainsHeroes } from '#modules/activity/centralPlains/messages.ts';
import type { Lord } from '../../../core/Lord.ts';
import { type Person, personOf } from '../../chat/people.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { madeUpArmy } from '../../fight/battle/lineUps.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { lineUpOf } from '../../pvp/arena/holders.ts';
import { powerOfHeroes } from '../../pvp/fighters.ts';
import { campOf, peersOf } from './camps.ts';

export interface Unit {
  /**
   * Neutral troops share owner 0 and index 0, so the position in the muster list is what keeps
   * their ids apart.
   */
  readonly uid: string;
  /** Absent: neutral troops. */
  readonly owner: Person | undefined;
  readonly i: number;
  readonly camp: Camp;
  readonly army: Army;
  /**
   * Worked out once from the army at full strength, so it does not fall with the troops.
   */
  readonly power: number;
  /** Troops that are left, by formation position. */
  troops: Map<number, number>;
  state: ArmyState;
  place: number;
  path: { k: number; v: number } | undefined;
  /** When it arrives, or can fight again, in seconds. */
  until: number;
}

export const points = [Place.up, Place.mid, Place.down] as const;

/** Armies of each made-up lord. */
const armies = 2;

/**
 * Without an owner, muster gives the unit id part 0 and the state shou instead of wait.
 */
interface Muster {
  readonly owner?: Person;
  readonly i: number;
  readonly camp: Camp;
  readonly army: Army;
  readonly place: number;
}

/** All who fight: the lord, the others of both camps, and the neutral troops that hold each point at first. */
export const muster = (lord: Lord, own: readonly { readonly i: number; readonly army: Army }[], now: number): Unit[] =>
  [
    ...own.map((each) => ({ ...each, owner: personOf(lord), camp: campOf(lord.record.id), place: Place.home })),
    ...[Camp.red, Camp.blue].flatMap((camp) => peersOf(lord, camp).flatMap((peer) => armiesOf(lord, peer))),
    ...points.map((place) => ({ i: 0, camp: Camp.npc, army: guardsOf(lord, place), place })),
  ].map(({ owner, i, camp, army, place }: Muster, at) => ({
    uid: `${owner?.id ?? 0}-${i}-${at}-${Math.floor(now)}`,
    owner,
    i,
    camp,
    army,
    place,
    power: powerOfHeroes(lord.tables, army),
    state: owner ? ArmyState.wait : ArmyState.shou,
    path: undefined,
    until: 0,
    troops: new Map(army.units.map(({ pos, trp }) => [pos, trp])),
  }));

function armiesOf(lord: Lord, owner: Person): Muster[] {
  const { id, name, head, level } = owner;
  return Array.from({ length: armies }, (_, at) => {
    const i = at + 1;
    // The number given to lineUpOf differs per army: lord 12 gets 121 and 122. With ten armies or
    // more, the numbers of neighbouring ids would overlap.
    const army = madeUpArmy(lord.tables, lineUpOf(lord, id * 10 + i), level, { id, name, head, level });
    return { owner, i, camp: campOf(id), army, place: Place.home };
  });
}

function guardsOf({ tables, record }: Lord, point: number): Army {
  const groups = tables.rows('arena_npc').flatMap(({ monsters }) => monsters.split(';').map(Number));
  const distance = (group: number) => Math.abs(tables.number('npc_groups', group, 'npclevel') - record.lv * 0.6);
  // The sort works on the fresh list from flatMap, so the table rows keep their order. The point
  // then serves as a rank in it, with the closest group as fallback. At level 50 the aim is 30, so
  // a group of level 33 is 3 away.
  const nearest = groups.sort((a, b) => distance(a) - distance(b));
  return monsterArmy(tables, nearest[point] ?? nearest[0]);
}

export const nameOf = ({ owner, army }: Unit): string => owner?.name ?? army.name;

/** With the troops that it has left. */
export const standing = ({ army, troops }: Unit): Army => ({
  ...army,
  units: army.units.map((unit) => ({ ...unit, trp: troops.get(unit.pos) ?? 0 })),
});

/**
 * dt is the change against the given troops: 80 now and 100 in the map gives -20. Without a map,
 * or for a position that it lacks, dt is 0.
 */
export const heroesOf = ({ units }: Army, troops?: ReadonlyMap<number, number>): PlainsHeroes =>
  Object.fromEntries(
    units.map(({ pos, hid, star = 0, lvl = 1, trp }) => [
      pos,
      { i: hid, s: star, l: lvl, t: trp, dt: trp - (troops?.get(pos) ?? trp) },
    ]),
  );
