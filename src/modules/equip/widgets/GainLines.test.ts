/*
 * Checks that `attrGains` writes a small step so that it can be seen, and leaves the next value
 * empty without a later state.
 */
import { expect, test } from 'vitest';
import { AttrType } from '#framework/ids/AttrType.ts';
import { attrGains } from './GainLines.ts';

// 24 and 26.4 differ as whole numbers already; 24.04 and 24.9 would both read 24, so they get a
// decimal.
test.each([
  [AttrType.VAL, 24, 26.4, '24', '26'],
  [AttrType.VAL, 24.04, 24.9, '24.0', '24.9'],
  [AttrType.VAL, 24, 24, '24', '24'],
  [AttrType.PERCENT, 0.0031, 0.0034, '0.31%', '0.34%'],
  [AttrType.VAL, 24.5, undefined, '24', ''],
])('a small step of kind %i shows as one: %d, %d', (type, value, later, now, next) => {
  const attribute = (each: number) => ({ attrId: 1, value: each, type });
  const lines = attrGains([attribute(value)], later === undefined ? undefined : [attribute(later)]);
  expect(lines).toMatchObject([{ now, next }]);
});
