import type { Lord } from './Lord.ts';
import type { Countdown } from './Told.ts';

/** Lets a value of the record come back step by step; `due` counts down to the next step. */
export function refill(
  lord: Lord,
  value: 'e' | 'shas' | 'pro' | 'hz',
  due: Countdown,
  { most, every, step = () => 1 }: { most: number; every: number; step?: () => number },
): void {
  const { record } = lord;
  if (record[value] < most) lord.due[due] ||= lord.now + every;
  while (record[value] < most && lord.due[due] <= lord.now) {
    record[value] = Math.min(most, record[value] + step());
    lord.due[due] += every;
  }
  if (record[value] >= most) lord.due[due] = 0;
}
