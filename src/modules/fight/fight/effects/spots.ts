import type { Point, Rect } from '#framework/kit/MathUtils.ts';

/** A square pixel of a face is worth that many of anything else. */
const priceOfFace = 6;
/** What a pixel further away may save, in square pixels that hide each other. */
const priceOfWay = 2;

export const moved = (rect: Rect, { x, y }: Point): Rect => ({ ...rect, x: rect.x + x, y: rect.y + y });

/** Square pixels of the others that lie behind the rectangle. */
export function hiddenBy({ x, y, width, height }: Rect, others: readonly Rect[]): number {
  let hidden = 0;
  for (const other of others) {
    const across = Math.min(x + width, other.x + other.width) - Math.max(x, other.x);
    const down = Math.min(y + height, other.y + other.height) - Math.max(y, other.y);
    if (across > 0 && down > 0) hidden += across * down;
  }
  return hidden;
}

/** Ways to other places, the shortest first. */
export const waysTo = (xs: readonly number[], ys: readonly number[]): readonly Point[] =>
  ys.flatMap((y) => xs.map((x) => ({ x, y }))).sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));

/** The way on which something hides the least of faces and of other things, and stays near. The shortest must come first. */
export function clearest(ways: readonly Point[], hiddenOn: (way: Point) => { faces: number; others: number }): Point {
  let best: Point = { x: 0, y: 0 };
  let lowest = Number.POSITIVE_INFINITY;
  for (const way of ways) {
    let price = priceOfWay * Math.hypot(way.x, way.y);
    if (price >= lowest) break;
    const { faces, others } = hiddenOn(way);
    price += priceOfFace * faces + others;
    if (price < lowest) [best, lowest] = [way, price];
  }
  return best;
}
