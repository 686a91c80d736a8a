import { sortedBy } from '#common/records/sortedBy.ts';
import { extend } from '#engine/assign.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import type { Lord } from '../../core/Lord.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { social } from '../chat/social.ts';
import { readied, reserveOf } from '../city/wall.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { heroOf, sheetOf } from '../hero/heroes.ts';
import type { FieldArmy } from './armies/FieldArmy.ts';
import { isNeighbourCity, type Place } from './land/Place.ts';
import { type End, March } from './March.ts';
import { isWhole, marchersOf } from './neighbours.ts';
import { type Choice, marchOut, type Party } from './recovery.ts';
import { worldOf } from './surroundings.ts';

/** Who attacks a place that the lord holds or guards, with which part of his soldiers, and how often. */

// ---- who ----

/** A neighbour on his way to such a place. */
export interface Foe extends Party {
  readonly march: March;
  /** From wherever he is. */
  goHome(): void;
}

/**
 * The nearest neighbour who is no ally and no stronger than the lord, rather a stranger than a friend, or else the nearest of all.
 * Who was attacked himself lacks the troops.
 */
function foeNear(lord: Lord, target: End): Place | undefined {
  const { land, alliance } = worldOf(lord);
  const { friends } = lord.of(social);
  const nearest = (most: number, spared?: ReadonlySet<number>) =>
    land.nearest(target, (place) => {
      const { al = 0, lid, qq = 0 } = place.dot;
      const isFoe = (!lid || lid !== alliance?.id) && !spared?.has(qq);
      return isNeighbourCity(place) && isWhole(lord, place) && al <= most && isFoe;
    });
  return nearest(lord.record.lv, friends) ?? nearest(lord.record.lv) ?? nearest(Number.POSITIVE_INFINITY);
}

/** The nearest foe sets out, to be home after `seconds`. `choose` says with which part of his army; without any he stays. */
export function sendFoe(lord: Lord, target: End, seconds: number, choose?: Choice): Foe | undefined {
  const city = foeNear(lord, target);
  const party = city && marchOut(lord, city, seconds, choose);
  if (!party) return undefined;
  const { alliance } = worldOf(lord);
  const marchers = { ...marchersOf(party.lord, party.army), ...(alliance && { tlid: alliance.id }) };
  const march = new March(lord, city.dot, target, marchers, () => party.army);
  const goHome = () => void march.walk(TaskState.back, march.total, party.comeHome, march.total - march.left);
  return extend(party, { march, goHome });
}

// ---- with which part ----

/** A foe comes with this share of the largest part of his army that is sure to be beaten. */
const ease = 0.7;

/** The part of a foe's army that comes, so that he is beaten off; nothing if he would be too strong even with the `least` one. */
export function weakened(foe: Army, isBeaten: (part: Army) => boolean, least = 0.1): Army | undefined {
  const part = (share: number) => ({
    ...foe,
    units: foe.units.map((unit) => ({ ...unit, trp: Math.ceil(unit.trp * share) })),
  });
  if (!isBeaten(part(least))) return undefined;
  for (let share = 1; share >= least; share *= ease) if (isBeaten(part(share))) return part(share * ease);
  return undefined;
}

/** What such a foe may cost an army on guard each time that it is tried out. */
const toll = 0.08;
/** What all of them may cost it before it is spared. */
const most = 0.25;

/** The part of a foe's army that comes to where an army of the lord stands guard: so small that beating it costs hardly anybody. */
export function weakerThan({ lord, army }: Pick<FieldArmy, 'lord' | 'army'>, foe: Army, cost = toll): Army | undefined {
  const isCheap = (part: Army) => {
    const { won, defender } = fight(lord.realm, part, army);
    return !won && defender.lost <= cost * defender.troops;
  };
  // One lucky fight would let too many come.
  return weakened(foe, (part) => [1, 2, 3].every(() => isCheap(part)), 0.01);
}

/** How many of the lord's heroes beat all foes who come to an ally. */
const relief = 5;

/** The part of its army with which each of so many foes comes to an ally: the lord's strongest heroes at home beat it. Without any nobody comes. */
export function besiegers(lord: Lord, count: number): Choice {
  const [reserve] = reserveOf(lord);
  const manned = reserve ? readied(lord, reserve).units.filter(({ trp }) => trp > 0) : [];
  const units = sortedBy(manned, ({ hid }) => -sheetOf(lord, heroOf(lord, hid)).score).slice(0, relief);
  return (foe) =>
    units.length > 0 ? weakerThan({ lord, army: { ...reserve, units } }, foe, most / (count + 1)) : undefined;
}

/** Seconds that a foe marches to where the lord's alliance stands guard. */
export const way = 20;

/** A neighbour marches on a place because an army of the lord stands guard there. */
export const challenge = (army: FieldArmy): Foe | undefined =>
  army.soldiers > (1 - most) * army.came
    ? sendFoe(army.lord, army.target.dot, 2 * way, (foe) => weakerThan(army, foe))
    : undefined;

// ---- how often ----

/** Newcomers can't be attacked: the world isn't open to them. */
export const isInReach = ({ record, realm }: Lord): boolean => record.lv >= levelToOpen(realm, SystemId.world);

/** Whoever is away is attacked once, however long he stays away; `last` is when somebody last came. */
export const isSpared = (lord: Lord, last: number): boolean => !lord.send && (lord.absence.since ?? 0) < last;

/** Seconds until the first foe comes to an army on guard. */
const peace = 1800;
/** Seconds between two of them. */
const rest = 86_400;

/**
 * Foes come now and then to where an army stands guard, as long as it does. `raid` brings one, and tells whether anybody has
 * come.
 */
export function keepWatch(army: FieldArmy, raid: () => boolean, [first, next] = [peace, rest], seconds = first): void {
  const { lord } = army;
  const world = worldOf(lord);
  world.agenda.after(seconds, () => {
    if (army.state !== TaskState.garrison) return;
    const hasCome = !isSpared(lord, world.lastRaid) && raid();
    if (hasCome) world.lastRaid = world.agenda.now + way;
    world.agenda.goOn(() => keepWatch(army, raid, [first, next], hasCome ? next : first));
  });
}
