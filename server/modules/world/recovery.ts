import { nextMinute } from '#modules/world/world/rules/prosperity.ts';
import type { Lord } from '../../core/Lord.ts';
import { mendingOf } from '../../core/prosperity.ts';
import type { Amount } from '../../core/Tables.ts';
import type { Army } from '../fight/battle/Army.ts';
import type { Neighbour, Place } from './land/Place.ts';
import { armyOf, rebuilding } from './neighbours.ts';
import { dotOf, tellPlace } from './places.ts';
import { worldOf } from './surroundings.ts';

/** Of each resource, what can be taken from a made-up lord of a level. */
const unprotectedGoods = (level: number): number => 8 * level ** 2;

/** How much of `whole` is there by now, if `lacked` was missing after the last attack on the city. */
function restored(lord: Lord, { losses }: Place, whole: number, lacked = 0): number {
  const passed = losses ? worldOf(lord).agenda.now - losses.at : 0;
  return Math.floor(whole - Math.max(0, lacked - (whole * passed) / rebuilding));
}

/**
 * Who defends another lord's city, or where he gathers: those who fell in the last attacks are missing for a while, and those who
 * have marched out until they are back.
 */
export function garrisonOf(lord: Lord, place: Place, neighbour: Neighbour): Army {
  const army = armyOf(lord, neighbour);
  const units = army.units.map((unit) => ({
    ...unit,
    trp: restored(lord, place, unit.trp, place.losses?.troops.get(unit.pos)) - (place.away?.get(unit.pos) ?? 0),
  }));
  return { ...army, units: units.filter(({ trp }) => trp > 0) };
}

/** How much of a resource can be taken from there. */
export const goodsIn = (lord: Lord, place: Place, id: number): number =>
  restored(lord, place, unprotectedGoods(place.dot.al ?? 0), place.losses?.goods.get(id));

/** An attack leaves those troops there, and takes those goods. */
export function despoil(
  lord: Lord,
  place: Place,
  neighbour: Neighbour,
  army: Army,
  taken: readonly Amount[] = [],
): void {
  const left = troopsByPost(army);
  const troops = armyOf(lord, neighbour).units.map(
    ({ pos, trp }) => [pos, trp - (place.away?.get(pos) ?? 0) - (left.get(pos) ?? 0)] as const,
  );
  const whole = unprotectedGoods(place.dot.al ?? 0);
  const loot = new Map(taken);
  // What was taken before still lacks.
  const goods = [...new Set([...(place.losses?.goods.keys() ?? []), ...loot.keys()])].map(
    (id) => [id, whole - goodsIn(lord, place, id) + (loot.get(id) ?? 0)] as const,
  );
  place.losses = { at: worldOf(lord).agenda.now, troops: new Map(troops), goods: new Map(goods) };
}

const troopsByPost = ({ units }: Army): ReadonlyMap<number, number> => new Map(units.map(({ pos, trp }) => [pos, trp]));

/** A made-up lord with his army and his city. */
export interface Party {
  readonly lord: Neighbour;
  readonly place: Place;
  /** What is left of it. */
  army: Army;
  /** Until then its soldiers are missing in the city. */
  comeHome(): void;
}

/** What an army is to be of those whom a lord has at home: all of them, a part, or none. */
export type Choice = (army: Army) => Army | undefined;

/** A neighbour leaves his city for so many seconds with an army: one at a time, and only with soldiers whom he has. */
export function marchOut(
  lord: Lord,
  place: Place,
  seconds: number,
  choose: Choice = (army) => army,
): Party | undefined {
  const { neighbour } = place;
  const army = neighbour && !place.away ? choose(garrisonOf(lord, place, neighbour)) : undefined;
  if (!neighbour || !army?.units.length) return undefined;
  const away = troopsByPost(army);
  place.away = away;
  place.backAt = worldOf(lord).agenda.now + seconds;
  const comeHome = () => {
    const back = troopsByPost(party.army);
    const garrison = troopsByPost(garrisonOf(lord, place, neighbour));
    place.away = undefined;
    if ([...away].every(([pos, trp]) => back.get(pos) === trp)) return;
    const home = armyOf(lord, neighbour);
    const present = home.units.map((unit) => ({
      ...unit,
      trp: (garrison.get(unit.pos) ?? 0) + (back.get(unit.pos) ?? 0),
    }));
    despoil(lord, place, neighbour, { ...home, units: present });
  };
  const party: Party = { lord: neighbour, place, army, comeHome };
  return party;
}

/** The share `left` of its prosperity; the rest comes back with time. Gives what it has lost. */
export function burn(lord: Lord, place: Place, left: number): number {
  const { agenda } = worldOf(lord);
  const { pro = 0, pl = 0 } = dotOf(lord, place);
  const rest = Math.floor(pro * left);
  place.dot.pro = rest;
  place.burntAt = agenda.now;
  tellPlace(lord, place);
  const smokes = pl * lord.tables.setting('world_init', 'smokePercent');
  const mending = mendingOf(lord.tables);
  let minutes = 0;
  for (let now = rest; now <= smokes && now < pl; now += nextMinute(mending, now, pl)) minutes++;
  agenda.after(60 * minutes, () => tellPlace(lord, place));
  return pro - rest;
}
