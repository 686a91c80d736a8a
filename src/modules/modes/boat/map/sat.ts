/*
 * Tells whether two convex polygons overlap, by the separating axis test. The sides of both shapes
 * give the axes, both shapes are projected on each axis, and a single axis with a gap between the
 * projections settles that they are apart.
 */
import type { Spot } from '../messages.ts';

export type Polygon = readonly Readonly<Spot>[];

/** Whether two convex shapes touch: they do unless a line fits between them, and then one of their sides runs along it. */
export const SAT_SIMPLE = {
  dot: (a: Readonly<Spot>, b: Readonly<Spot>): number => a.x * b.x + a.y * b.y,

  normalize(vector: Readonly<Spot>): Spot {
    const length = Math.hypot(vector.x, vector.y);
    // Two equal neighbouring points give a zero vector, which is returned as it is instead of
    // being divided by 0. As an axis it projects every point to 0, shows no gap and so leaves the
    // result to the other axes.
    return length > 0 ? { x: vector.x / length, y: vector.y / length } : { ...vector };
  },

  perp: ({ x, y }: Readonly<Spot>): Spot => ({ x: y, y: -x }),

  sat(one: Polygon, other: Polygon): 0 | 1 {
    // Fewer than three points enclose no area and count as no contact.
    if (one.length < 3 || other.length < 3) return 0;
    const isApart = (axis: Spot) => {
      const [own, others] = [one, other].map((shape) => shape.map((point) => SAT_SIMPLE.dot(point, axis)));
      // The comparisons are strict, so shapes that just meet still touch: 0 to 72 against 72 to
      // 100 is no gap.
      return !own || !others || Math.min(...own) > Math.max(...others) || Math.max(...own) < Math.min(...others);
    };
    return [...axesOf(one), ...axesOf(other)].some(isApart) ? 0 : 1;
  },
};

const axesOf = (shape: Polygon): Spot[] =>
  shape.map((point, at) => {
    // The remainder leads from the last point back to the first, so the closing side gives an axis
    // too.
    const next = shape[(at + 1) % shape.length] ?? point;
    return SAT_SIMPLE.perp(SAT_SIMPLE.normalize({ x: next.x - point.x, y: next.y - point.y }));
  });
