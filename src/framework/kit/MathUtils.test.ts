/*
 * Exercises the geometry and the random draws through one shared instance, which keeps nothing
 * between calls. Results that pass through sines and cosines are compared with `closeTo`, random
 * ones by the set of values that many draws yield.
 */
import { expect, test } from 'vitest';
import { MathUtils } from './MathUtils.ts';

const math = new MathUtils();

test('random numbers reach both bounds and nothing beyond', () => {
  // The chance that 500 draws miss one of three values is about 3 × (2/3)^500, so this does not
  // fail by bad luck.
  const drawn = new Set(Array.from({ length: 500 }, () => math.randomNum(1, 3)));
  expect([...drawn].sort()).toEqual([1, 2, 3]);
  expect(new Set(Array.from({ length: 500 }, () => math.randomArray(['a', 'b']))).size).toBe(2);
});

test('going in the direction of a point for its distance reaches it', () => {
  // The way is (-10, 16), to the left: an arctangent of the mere ratio would point in the opposite
  // direction.
  const [x, y] = math.getRadianPos(3, 4, math.getRadian2(3, 4, -7, 20), math.getDistance(3, 4, -7, 20));
  expect([x, y]).toEqual([expect.closeTo(-7), expect.closeTo(20)]);
  expect(math.getAngle(math.getRadian2(0, 0, 0, 5))).toBe(90);
  expect(math.getAngelPos(0, 0, 90, 5)).toEqual([expect.closeTo(0), expect.closeTo(5)]);
  // In JavaScript -90 % 360 stays -90, hence the added 360 that gives 270.
  expect([math.getAngleIn360(-90), math.getAngleIn360(720)]).toEqual([270, 0]);
});

test('segments cross within both, their ends included', () => {
  const point = (x: number, y: number) => ({ x, y });
  const [middle, left, top] = [point(50, 25), point(0, 25), point(50, 0)];
  expect(math.getSegmentsIntr(middle, point(-40, 25), left, top)).toEqual([0, 25]);
  expect(math.getSegmentsIntr(point(0, 0), point(4, 4), point(0, 4), point(4, 0))).toEqual([2, 2]);
  // The lines would meet at (2, 2), which is twice the length of the first segment.
  expect(math.getSegmentsIntr(point(0, 0), point(1, 1), point(0, 4), point(4, 0))).toBeUndefined();
  expect(math.getSegmentsIntr(point(0, 0), point(4, 4), point(1, 0), point(5, 4))).toBeUndefined();
});

test('the diamond, rectangles and the parts of a map object', () => {
  // For (130, 1) the sum is 0 + 128/130, within 1; for (60, 30) it is 140/260 + 70/130, about
  // 1.08.
  expect([math.pointInLingxingEx(260, 130, 130, 1), math.pointInLingxingEx(260, 130, 60, 30)]).toEqual([true, false]);
  const rect = { x: 0, y: 0, width: 10, height: 10 };
  // Rectangles that only touch do not intersect, while a point on the border counts as contained.
  expect([9, 10].map((x) => math.rectIntersectsRect(rect, { ...rect, x }))).toEqual([true, false]);
  expect([9, 11].map((x) => math.rectContainsPoint(rect, { x, y: 5 }))).toEqual([true, false]);
  const ways = [0, 1, 2, 3].map((part) => math.getPiToXY(part, 2));
  expect(ways).toEqual([
    { x: 0, y: 0 },
    { x: 0, y: 1 },
    { x: 1, y: 0 },
    { x: 1, y: 1 },
  ]);
});
