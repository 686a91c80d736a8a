import { expect, test } from 'vitest';
import { isWithin } from './isWithin.ts';

test('a band holds both of its ends', () => {
  expect([3, 4, 7, 10, 11].map((place) => isWithin(place, 4, 10))).toEqual([false, true, true, true, false]);
});
