import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WarArmyRecord } from '#modules/world/world/records/wire.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { oneOf } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Person } from '../chat/people.ts';
import { prison } from '../city/prison.ts';
import type { Army } from '../fight/battle/Army.ts';
import { formationOf, madeUpArmy, powerOfMadeUp, readLineUp } from '../fight/battle/lineUps.ts';
import { distance, isNeighbourCity, type Neighbour, ofAlliance, type Place } from './land/Place.ts';
import { levelWith } from './land/strength.ts';
import { March, type Marchers, wayTime } from './March.ts';
import { worldOf } from './surroundings.ts';

/** The made-up lords: their armies, and their comings and goings. */

/** How many of them are on their way near where the lord looks. */
const busy = 9;
/** Within how many tiles of it. */
const sight = 12;

/** Seconds in which who has lost all of his troops and goods has them again. */
export const rebuilding = 8 * 3600;

/** Whether nothing is missing there any more. */
export const isWhole = (lord: Lord, { losses, away }: Place): boolean =>
  !away && (!losses || worldOf(lord).agenda.now - losses.at >= rebuilding);

/** The power of an alliance's member does not follow from his level: he has the army of any other lord on the map with that power. */
export function armyOf(lord: Lord, { id, name, level, head, hids, power }: Neighbour): Army {
  const captives = lord.of(prison).captives.flatMap(({ hid, ava }) => (ava.k === id ? hid : []));
  const made = (lineUp: string) =>
    madeUpArmy(lord.tables, lineUp, power ? levelWith(power) : level, { id, name, head, level });
  const army = made(hids);
  if (!army.units.some(({ hid }) => captives.includes(hid))) return army;
  const units = made(standIns(lord, hids, captives)).units.map((unit, at) => ({ ...unit, trp: army.units[at].trp }));
  return { ...army, units };
}

/** While a hero sits in the lord's Prison, another one of his kind leads his soldiers. */
function standIns({ tables }: Lord, hids: string, captives: readonly number[]): string {
  const lineUp = new Map(readLineUp(hids));
  const kindOf = (hero: number) => tables.number('hero_info', hero, 'kind');
  const heroes = tables.rows('hero_info').flatMap(({ id, show }) => (show === 1 ? id : []));
  for (const [position, hero] of lineUp) {
    if (!captives.includes(hero)) continue;
    const isFree = (id: number) => ![...captives, ...lineUp.values()].includes(id);
    lineUp.set(position, heroes.find((id) => kindOf(id) === kindOf(hero) && isFree(id)) ?? hero);
  }
  return [...lineUp].map((pair) => pair.join(':')).join(';');
}

type Leader = Pick<Neighbour, 'id' | 'name' | 'level' | 'head' | 'alliance'> & Partial<Pick<Person, 'frame' | 'vip'>>;

/** What the client is told of a made-up lord who leads an army. */
export const marchersOf = ({ id, name, level, head, alliance, frame = 1, vip }: Leader, army: Army): Marchers => ({
  i: id,
  n: name,
  lv: level,
  ...(vip && { vipLv: vip }),
  ic: head,
  wid: frame,
  sc: powerOfMadeUp(army),
  ...ofAlliance(alliance),
  u: [{ k: id, v: id }],
  hids: [formationOf(army)],
  ics: [head],
});

/** The same for the war camp. */
export const armyRecord = (army: Army): WarArmyRecord => ({
  aid: army.id ?? 0,
  name: army.name,
  lv: army.level ?? 1,
  ic: Number(army.head),
  wid: 1,
  taskId: army.id ?? 0,
  tsc: powerOfMadeUp(army),
  state: TaskState.waitbattle,
});

/** Sends neighbours out until the land that the lord looks at is busy. Their marches change nothing. */
export function keepBusy(lord: Lord, areUnderWay = false): void {
  const { isWatching, looksAt, land, marches } = worldOf(lord);
  if (!isWatching || !looksAt) return;
  const { chance } = lord.realm;
  const near = land.around(looksAt, sight);
  const out = [...marches.values()].filter(({ from }) => distance(from, looksAt) <= 1.5 * sight);
  const isIdle = (place: Place) => isWhole(lord, place) && !out.some(({ from }) => from === place.dot);
  const idle = near.filter((place) => isNeighbourCity(place) && isIdle(place));
  const targets = near.filter(({ dot }) => dot.t === ViewDotType.mine || dot.t === ViewDotType.rebel);

  for (let count = out.length; count < busy; count++) {
    const [city] = idle.splice(Math.floor(chance() * idle.length), 1);
    const target = oneOf(targets, chance);
    if (!city?.neighbour || !target) return;
    const army = armyOf(lord, city.neighbour);
    const march = new March(lord, city.dot, target.dot, marchersOf(city.neighbour, army), () => army);
    const seconds = wayTime(lord, city.dot, target.dot);
    const home = () => {
      march.end();
      worldOf(lord).agenda.goOn(() => keepBusy(lord));
    };
    const turn = () => march.walk(TaskState.back, seconds, home);
    march.walk(TaskState.go, seconds, turn, areUnderWay ? seconds * (0.2 + 0.7 * chance()) : seconds);
  }
}
