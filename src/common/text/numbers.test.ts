import { expect, test } from 'vitest';
import { formatCount, formatPercent, formatRange, formatShare, formatStock } from './numbers.ts';

test('each kind of number has its format, and none shows a minus before nothing', () => {
  expect([5000, -1234567, -0].map(formatCount)).toEqual(['5,000', '-1,234,567', '0']);
  expect([5000, 9999.2, 278_840, -0.4].map(formatStock)).toEqual(['5,000', '10,000', '278.8K', '0']);
  expect([0.07, 1 / 3, -0.00001].map(formatPercent)).toEqual(['7%', '33.33%', '0%']);
  expect([formatRange(4, 10), formatRange(4), formatShare(39, 28), formatShare(1200, 50_000)]).toEqual([
    '4–10',
    '4',
    '28/28',
    '1,200/50K',
  ]);
});
