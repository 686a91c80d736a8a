import type { Point } from '#framework/kit/MathUtils.ts';
import { dotKeyOf } from '../../rules/WorldGrid.ts';
import { WorldConfig } from '../../WorldConfig.ts';

/** A straight piece of an outline, from a map position on. */
export interface Run extends Point {
  /** 1 upper left, 2 lower left, 3 upper right, 4 lower right. */
  readonly side: number;
  readonly rotation: number;
  readonly width: number;
}

const { UNIT_WIDTH, UNIT_HEIGHT, UNIT_HYPOTENUSE } = WorldConfig;
const slope = (Math.atan2(UNIT_HEIGHT, UNIT_WIDTH) * 180) / Math.PI;

/** The sides of a tile. Each has the tile across it, the next tile along it, and the corner where it begins. */
const sides = [
  { across: dotKeyOf(0, -1), along: dotKeyOf(1, 0), right: 0, down: -UNIT_HEIGHT / 2, rotation: 180 - slope },
  { across: dotKeyOf(1, 0), along: dotKeyOf(0, 1), right: -UNIT_WIDTH / 2, down: 0, rotation: slope },
  { across: dotKeyOf(-1, 0), along: dotKeyOf(0, -1), right: UNIT_WIDTH / 2, down: 0, rotation: 180 + slope },
  { across: dotKeyOf(0, 1), along: dotKeyOf(-1, 0), right: 0, down: UNIT_HEIGHT / 2, rotation: 360 - slope },
];

/** The outline of some tiles, given by their keys, in as few pieces as can be. */
export function outlineOf(tiles: ReadonlySet<number>): Run[] {
  const runs: Run[] = [];
  for (const [at, { across, along, right, down, rotation }] of sides.entries()) {
    const isOuter = (key: number) => tiles.has(key) && !tiles.has(key + across);
    for (const key of tiles) {
      if (!isOuter(key) || isOuter(key - along)) continue;
      let count = 1;
      while (isOuter(key + count * along)) count++;
      const { x, y } = WorldConfig.grid.mapPosOf(Math.floor(key / 1000), key % 1000);
      runs.push({ side: at + 1, x: x + right, y: y + down, rotation, width: count * UNIT_HYPOTENUSE });
    }
  }
  return runs;
}
