import { expect, test } from 'vitest';
import { rounded } from './mixer.ts';

test('what sounds together stays below full scale, the louder the closer; the rest is left as it is', () => {
  expect([0, 0.6, -0.5].map(rounded)).toEqual([0, 0.6, -0.5]);
  const loud = [0.7, 1, 2, 8].map(rounded);
  expect(loud).toEqual([...loud].sort());
  expect(Math.max(...loud)).toBeLessThan(1);
  expect(rounded(-2)).toBe(-rounded(2));
});
