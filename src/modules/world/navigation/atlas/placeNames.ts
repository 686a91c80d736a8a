import type { Point } from '#framework/kit/MathUtils.ts';

type Box = readonly [x: number, y: number, width: number, height: number];

const meet = ([a, b, c, d]: Box, [e, f, g, h]: Box) => a < e + g && e < a + c && b < f + h && f < b + d;

interface Town extends Point {
  /** It has a picture, not only a dot. */
  readonly isGreat: boolean;
  readonly name: { readonly width: number; readonly height: number };
}

/** How far a town reaches above its place, to the sides and below it. */
const extent = ({ isGreat }: Town) => (isGreat ? [32, 28, 22] : [9, 9, 9]) as [number, number, number];

function boxOf(town: Town): Box {
  const [up, aside, down] = extent(town);
  return [town.x - aside, town.y - up, 2 * aside, up + down];
}

/** Below a town, above it, right and left of it. */
function spotsOf(town: Town): Box[] {
  const { x, y, name } = town;
  const { width, height } = name;
  const [up, aside, down] = extent(town);
  return [
    [x - width / 2, y + down, width, height],
    [x - width / 2, y - up - height, width, height],
    [x + aside, y - height / 2, width, height],
    [x - aside - width, y - height / 2, width, height],
  ];
}

/**
 * The middles of names on a map, in the order of their towns: each takes the first place beside its town where it meets no
 * other name or town. That of a great town may hide dots, but rather does not. Who finds no place has none.
 */
export function placeNames(towns: readonly Town[]): (Point | undefined)[] {
  const taken = towns.filter(({ isGreat }) => isGreat).map(boxOf);
  const dots = towns.filter(({ isGreat }) => !isGreat).map(boxOf);
  return towns.map((town) => {
    const [best] = spotsOf(town)
      .map((spot, at) => ({ spot, at, hidden: dots.filter((dot) => meet(spot, dot)).length }))
      .filter(({ spot, hidden }) => (town.isGreat || hidden === 0) && taken.every((other) => !meet(spot, other)))
      .sort((one, other) => 3 * (one.at - other.at) + one.hidden - other.hidden);
    if (!best) return undefined;
    const [x, y, width, height] = best.spot;
    taken.push(best.spot);
    return { x: x + width / 2, y: y + height / 2 };
  });
}
