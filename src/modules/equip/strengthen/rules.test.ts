/*
 * Checks the arithmetic of feeding and of suits on small made-up tables: how added experience
 * turns into levels, what a fed piece is worth, when two values count as equal, and which suit a
 * number of pieces reaches.
 */
import { expect, test } from 'vitest';
import { comparedValue, suitOf } from '../armor/armorRules.ts';
import { feedValue, gatheredExp, previewLevel } from './levelRules.ts';

/**
 * The need of a level is the climb to it from the one below: from level 0, 100 passes 30 and 50
 * and leaves 20.
 */
const ladder = (cap: number) => ({ need: (level: number) => [30, 50, 80][level - 1] ?? 0, cap });

// At a cap of 2 a surplus shows as the last need, 50, while `addExp` keeps the full sum.
test.each([
  ['nothing is added', [0, 1, 0], 3, { lv: 1, exp: 0, addExp: 0, isFullLv: false }],
  ['several levels are passed', [100, 0, 0], 3, { lv: 2, exp: 20, addExp: 100, isFullLv: false }],
  ['what the piece had counts', [25, 0, 5], 3, { lv: 1, exp: 0, addExp: 30, isFullLv: false }],
  ['the cap is reached with a full bar', [999, 0, 0], 2, { lv: 2, exp: 50, addExp: 999, isFullLv: true }],
  ['the piece stands at its cap', [40, 2, 5], 2, { lv: 2, exp: 45, addExp: 45, isFullLv: true }],
] as const)('the preview when %s', (_when, [added, level, exp], cap, preview) => {
  expect(previewLevel(added, level, exp, ladder(cap))).toEqual(preview);
});

test('what a material gives is exact before it is rounded down', () => {
  // Levels 1 and 2 took 30 + 50, with 80 on top: 160 × 0.8 + 100 = 228.
  expect(feedValue(100, gatheredExp(2, 80, ladder(3).need), 0.8)).toBe(228);
  // 100 × 0.57 is 56.99… in floating point.
  expect(feedValue(0, 100, 0.57)).toBe(57);
});

test('charts that differ by less than a hundredth are equally good', () => {
  expect([0.1234, 0.1239, 0.13].map(comparedValue)).toEqual([12, 12, 13]);
});

test.each([
  [5, { id: 2, hasNum: 5, isTrue: true }],
  [1, { id: 1, hasNum: 1, isTrue: false }],
])('of the suits that %i charts reach, the last counts', (count, expected) => {
  // The suits need 2, 4 and 6 pieces. Five reach the second; one reaches none, and the first is
  // given as not yet true.
  const suits = [1, 2, 3].map((id) => ({ id, quality: id + 2, num: id * 2, lv: 0, attr: '', desc: '' }));
  const { vo, ...state } = suitOf(Array(count).fill({ qua: 5, sl: 0 }), suits);
  expect({ id: vo?.id, ...state }).toEqual(expected);
});
