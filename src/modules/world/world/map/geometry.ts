import type { Point, Rect } from '#framework/kit/MathUtils.ts';

/** Nothing here allocates: it runs for every line in every frame in which the map moves. */

/** A rectangle that is written anew as the view moves. */
type ViewRect = { -readonly [Key in keyof Rect]: number };

export const emptyRect = (): ViewRect => ({ x: 0, y: 0, width: 0, height: 0 });

/** Shares of a way, from 0 at its start to 1 at its end. */
interface Stretch {
  from: number;
  to: number;
}

function narrow(stretch: Stretch, start: number, way: number, low: number, size: number): boolean {
  if (way === 0) return start >= low && start <= low + size;
  const one = (low - start) / way;
  const other = (low + size - start) / way;
  stretch.from = Math.max(stretch.from, Math.min(one, other));
  stretch.to = Math.min(stretch.to, Math.max(one, other));
  return stretch.from <= stretch.to;
}

/** Whether the way from `start` to `end` meets the rectangle. If so, `stretch` is the part of it that lies within. */
export function crosses(start: Point, end: Point, rect: Rect, stretch: Stretch): boolean {
  stretch.from = 0;
  stretch.to = 1;
  return (
    narrow(stretch, start.x, end.x - start.x, rect.x, rect.width) &&
    narrow(stretch, start.y, end.y - start.y, rect.y, rect.height)
  );
}

/** Whether the box of that size round a point meets the rectangle. */
export const boxMeets = ({ x, y }: Point, width: number, height: number, rect: Rect): boolean =>
  Math.abs(2 * (x - rect.x) - rect.width) < width + rect.width &&
  Math.abs(2 * (y - rect.y) - rect.height) < height + rect.height;

/** How far beyond the area that is drawn things stay once they are there, nearly half a screen: who looks round comes back. */
const rim = 400;

export const withRim = ({ x, y, width, height }: Rect): Rect => ({
  x: x - rim,
  y: y - rim,
  width: width + 2 * rim,
  height: height + 2 * rim,
});

export const contains = (outer: Rect, { x, y, width, height }: Rect): boolean =>
  x >= outer.x && y >= outer.y && x + width <= outer.x + outer.width && y + height <= outer.y + outer.height;
