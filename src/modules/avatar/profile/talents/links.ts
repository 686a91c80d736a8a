import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';

/** Middles of the talents in a row, by their number. */
export const middles: Readonly<Record<number, readonly number[]>> = {
  1: [282],
  2: [146, 418],
  3: [94, 282, 470],
  4: [69, 211, 353, 495],
};

const thick = 12;
/** Where the lines leave a row. */
const foot = 124;
/** Where they meet. */
const crossing = 137;
/** Where they come to the next row. */
const next = 160;

/** Lines from a row of talents to the next one: straight ones between equal numbers, else all meet. */
export function linksBelow(unlocked: readonly boolean[], nextCount: number): Part[] {
  const from = middles[unlocked.length] ?? [];
  const to = middles[nextCount] ?? [];
  if (to.length === 0) return [];
  const line = (left: number, top: number, width: number, height: number, isLit: boolean) =>
    assign(new Image(isLit ? 'ui/link-on' : 'ui/link-off'), { left, top, width, height });
  const down = (middle: number, top: number, bottom: number, isLit: boolean) =>
    line(middle - thick / 2, top, thick, bottom - top, isLit);
  if (from.length === to.length) return from.map((middle, at) => down(middle, foot, next, unlocked[at] ?? false));
  const isLit = unlocked.every(Boolean);
  const [first, last] = [Math.min(...from, ...to), Math.max(...from, ...to)];
  return [
    ...from.map((middle) => down(middle, foot, crossing + thick / 2, isLit)),
    ...to.map((middle) => down(middle, crossing + thick / 2, next, isLit)),
    line(first - thick / 2, crossing, last - first + thick, thick, isLit),
  ];
}
