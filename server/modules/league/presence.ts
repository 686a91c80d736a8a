import { clock } from '#engine/clock.ts';
import type { Person } from '../chat/people.ts';
import type { Member } from './League.ts';

/** When made-up members are there, in seconds. */

/** Seconds that a made-up member stays when he looks in. */
const visit = 3 * 3600;
/** Seconds from one visit to the next. */
const shortest = 5 * 3600;
const longest = 80 * 3600;
/** Seconds that he stays after he has done something. */
const lingers = 300;
const day = 86_400;

const now = () => clock.date() / 1000;

/** When each has last done something that others see. */
const deeds = new WeakMap<Person, number>();

/** The person says or does something, or did so `at` that time. */
export function noteDeed(person: Person | undefined, at = now()): void {
  if (person) deeds.set(person, Math.max(at, deeds.get(person) ?? 0));
}

function lastVisit(id: number, at: number): number {
  const pause = shortest + (longest - shortest) * ((id * 0.618) % 1) ** 2;
  const since = (at + pause * ((id * 0.414) % 1)) % pause;
  return at - Math.max(0, since - visit);
}

/** When a made-up member was last there: `at`, if he is. */
export function lastSeen({ id, person, goneSince }: Member, at = now()): number {
  const deed = deeds.get(person()) ?? 0;
  return goneSince ?? (at - deed < lingers ? at : Math.max(deed, lastVisit(id, at)));
}

/** Who was not there for a day neither speaks nor helps, nor calls for help. */
export const isAround = (member: Member): boolean => !member.goneSince && now() - lastSeen(member) < day;
