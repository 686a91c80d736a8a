import type { Point } from '#framework/kit/MathUtils.ts';

type Box = readonly [x: number, y: number, width: number, height: number];

const meet = ([a, b, c, d]: Box, [e, f, g, h]: Box) => a < e + g && e < a + c && b < f + h && f < b + d;

const tall = 28;
const townBox = ({ x, y }: Point): Box => [x - 28, y - 32, 56, 54];
const dotBox = ({ x, y }: Point): Box => [x - 8, y - 8, 16, 16];
/** Below a town, above it, right and left of it. */
const spotsOf = ({ x, y }: Point, wide: number): Box[] => [
  [x - wide / 2, y + 22, wide, tall],
  [x - wide / 2, y - 60, wide, tall],
  [x + 28, y - 14, wide, tall],
  [x - 28 - wide, y - 14, wide, tall],
];

/**
 * The middles of names on a map, in the order of their towns: each takes the first place beside its town where it meets no
 * other name or town, and rather one where it hides no dot. Who finds none has none.
 */
export function placeNames(
  towns: readonly (Point & { width: number })[],
  dots: readonly Point[],
): (Point | undefined)[] {
  const taken = towns.map(townBox);
  return towns.map((town) => {
    const cost = (spot: Box, at: number) => 3 * at + dots.filter((dot) => meet(spot, dotBox(dot))).length;
    const [best] = spotsOf(town, town.width)
      .map((spot, at) => ({ spot, cost: cost(spot, at) }))
      .filter(({ spot }) => taken.every((other) => !meet(spot, other)))
      .sort((one, other) => one.cost - other.cost);
    if (!best) return undefined;
    const [x, y, width, height] = best.spot;
    taken.push(best.spot);
    return { x: x + width / 2, y: y + height / 2 };
  });
}
