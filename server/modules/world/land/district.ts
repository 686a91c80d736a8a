import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { distance, type Place } from './Place.ts';
import type { Terrain } from './terrain.ts';

/** Tiles along each side of a district: the piece of the world that is filled at once. */
export const districtSide = 16;

/** Where the settler puts things. */
export interface Ground {
  readonly terrain: Terrain;
  readonly firstHome: Point;
  isFree(start: Point, size: number): boolean;
  hasRoom(start: Point, size: number): boolean;
  /** Near the lord's city only what was put there on purpose stands, so that he finds it at a glance. */
  isClearing(tile: Point): boolean;
  add(...places: Place[]): void;
}

/** Whether the settler may put something there. */
export const isOpen = (ground: Ground, start: Point, size: number): boolean =>
  !ground.isClearing(start) && ground.isFree(start, size);

/** The first row and column stay free: the next district ends there. */
function startsIn({ x, y }: Point, size: number): Point[] {
  const count = districtSide - size;
  return Array.from({ length: count ** 2 }, (_, at) => ({
    x: x + size + Math.floor(at / count),
    y: y + size + (at % count),
  }));
}

/** Who chooses his place before the others: the lord shall find allies and weak cities near by, then whom he needs a rally for. */
const turns: Partial<Record<ViewDotType, number>> = {
  [ViewDotType.playerCity]: 0,
  [ViewDotType.rebelBoss]: 1,
  [ViewDotType.camp]: 1,
};
const lastTurn = 2;

/**
 * Puts what the lots have brought on the land, each thing as near to its lot as it has room round it, and hardly ever further from
 * the lord's city than that. A resource site is four places.
 */
export function spread(ground: Ground, corner: Point, lots: readonly Place[][]): void {
  const far = (tile: Point) => distance(tile, ground.firstHome);
  const order = ([{ dot }]: readonly Place[]) => 1000 * (turns[dot.t] ?? lastTurn) + far(dot);
  const dealt = lots.filter(({ length }) => length > 0);
  for (const things of sortedBy(dealt, order)) {
    const [first] = things;
    const lot = { x: first.dot.x, y: first.dot.y };
    const size = things.length > 1 ? 2 : first.size;
    const starts = startsIn(corner, size).map((start) => ({
      start,
      detour: distance(start, lot) + 4 * Math.max(0, far(start) - far(lot)),
    }));
    const nearest = sortedBy(starts, ({ detour }) => detour).map(({ start }) => start);
    const fits = (start: Point) => isOpen(ground, start, size);
    const start = nearest.find((each) => fits(each) && ground.hasRoom(each, size)) ?? nearest.find(fits);
    if (!start) continue;
    for (const { dot } of things) assign(dot, { x: dot.x + start.x - lot.x, y: dot.y + start.y - lot.y });
    ground.add(...things);
  }
}
