import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { heroes } from '#resource/tables/src/ids/heroes.ts';
import type { DeedName } from '../../core/Deeds.ts';
import type { Lord } from '../../core/Lord.ts';
import { levelOf } from '../build/city.ts';
import { allHeroes } from '../hero/heroes.ts';
import { type AnyEvent, doneSince } from './events.ts';
import { runOf } from './runs.ts';

/** What is counted from the start of the event on, by the `mode` of its goals (`contests/goals.ts` of the tables). */
const counted: Readonly<Record<number, DeedName>> = {
  104: 'stages',
  105: 'eliteStages',
  106: 'rebels',
  107: 'gathered',
  108: 'train',
  109: 'studies',
  110: 'buildings',
  111: 'recruit',
  112: 'grandRecruits',
  114: 'promote',
  115: 'stars',
  116: 'arena',
  117: 'maze',
  118: 'stamina',
  119: 'orders',
  120: 'help',
  121: 'donate',
  122: 'speedUpMinutes',
  123: 'coins',
  124: 'activity',
  125: 'expedition',
  126: 'skill',
  127: 'treasure',
  128: 'craft',
  131: 'gear',
  132: 'drill',
  133: 'quests',
  134: 'topUp',
};

const ssr = new Set(heroes.filter(({ rarity }) => rarity === 3).map(({ id }) => id));

/** What the lord has reached, whenever that was. */
const reached: Readonly<Record<number, (lord: Lord, target: number) => number>> = {
  101: ({ record }) => record.lv,
  102: (lord) => levelOf(lord, Buildings.palace),
  103: ({ record }) => record.s,
  113: (lord, level) => allHeroes(lord).filter((hero) => hero.level >= level).length,
  129: (lord) => allHeroes(lord).filter(({ id }) => ssr.has(id)).length,
};

/**
 * What he has once reached in the event stays reached, though heroes may begin anew and power falls with each lost fight. It is
 * kept as it is first told, and all events are told at each request: nobody else has to know which goals they have.
 */
function mostReached(lord: Lord, { event }: AnyEvent, mode: number, target: number): number {
  const { most } = runOf(lord, event);
  const key = `${mode}:${target}`;
  const count = Math.max(most.get(key) ?? 0, reached[mode]?.(lord, target) ?? 0);
  most.set(key, count);
  return count;
}

/**
 * How far a lord is with a goal of an event. `target` is the level that the counted things must have. `isUntilEnd`: without what
 * he has done since an event ended that `countsOn`.
 */
export function progressIn(lord: Lord, event: AnyEvent, mode: number, target = 0, isUntilEnd?: boolean): number {
  const deed = counted[mode];
  return deed ? doneSince(lord, event, deed, 0, isUntilEnd) : mostReached(lord, event, mode, target);
}
