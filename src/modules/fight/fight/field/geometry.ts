import type { Point } from '#framework/kit/MathUtils.ts';

// Angles are in degrees, from +x towards +y: 90 points down the screen.

export const distance = (a: Point, b: Point): number => Math.hypot(b.x - a.x, b.y - a.y);

/** From 0 to below 360. */
export const directionTo = (from: Point, to: Point): number =>
  ((Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 360) % 360;

export function pointAt({ x, y }: Point, angle: number, far: number): Point {
  const radians = (angle * Math.PI) / 180;
  return { x: x + Math.cos(radians) * far, y: y + Math.sin(radians) * far };
}

/** Gives `to` itself when the step reaches it. */
export function stepTowards(from: Point, to: Point, length: number): Point {
  const share = length / distance(from, to);
  return share < 1 ? { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share } : to;
}
