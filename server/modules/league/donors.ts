import { once } from '../../core/once.ts';
import type { Tables } from '../../core/Tables.ts';
import type { Person } from '../chat/people.ts';

/** What one donation costs, and the contribution and experience that it brings. */
interface Gift {
  readonly level: number;
  readonly price: number;
  readonly contribution: number;
  readonly experience: number;
}

const giftsOf = once((tables: Tables): Gift[] =>
  tables
    .text('league_init', 'donate', 'value')
    .split(';')
    .map((step) => step.split(',').map(Number))
    .map(([level, price, contribution, experience]) => ({ level, price, contribution, experience })),
);

export const giftAt = (tables: Tables, level: number): Gift =>
  giftsOf(tables).findLast((gift) => gift.level <= level) ?? giftsOf(tables)[0];

/** The power with which a made-up member earns 1 contribution a week. */
const powerOfOne = 4000;

/** When he donates after one moment and until another, in seconds. */
export function donationsBetween(tables: Tables, { id, level, power }: Person, from: number, to: number): number[] {
  const pause = (7 * 86_400 * giftAt(tables, level).contribution * powerOfOne) / power;
  // Each has hours of his own.
  const first = pause * ((id * 0.618) % 1);
  const before = Math.floor((from - first) / pause);
  const count = Math.floor((to - first) / pause) - before;
  return Array.from({ length: Math.max(0, count) }, (_, at) => first + (before + 1 + at) * pause);
}
