import { expect, test } from 'vitest';
import { bloodAt } from './bloodAt.ts';

test.each([
  [[600, 60], 0, 660, [1, false, 600]],
  [[600, 60], 600, 60, [1, true, 60]],
  [[30, 60, 600, 60], 0, 750, [2, false, 30]],
  [[60, 600, 60, 600, 60], 10, 1370, [3, true, 50]],
  [[600, 60], 660, 0, [1, false, 0]],
  [[], 0, 0, [1, false, 0]],
])('a life of %j after %i seconds', (lengths, _, left, [stage, isD, now]) => {
  const inMs = lengths.map((length) => 1000 * length);
  expect(bloodAt(inMs, lengths, 1000 * left)).toMatchObject({ stage, isD, now: 1000 * Number(now) });
});
