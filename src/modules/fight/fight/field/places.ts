// biome-ignore-all format: tables of numbers read best by the row
import type { Pair } from '#framework/kit/MathUtils.ts';

/** Where the units start: positions 1 to 6 of the lower left side, then of the upper right one. */
export const startPlaces: readonly Readonly<Pair>[] = [
  [-141, 802], [-44, 865], [53, 925], [-245, 885], [-158, 946], [-64, 1002],
  [594, 306], [685, 367], [778, 423], [700, 232], [796, 293], [893, 351],
];

/** Soldiers 1 to 6, from their hero: by side (left, right) and facing (down, middle, up). */
export const soldierPlaces = {
  LD: [[-53, -25], [-53, 0], [-53, 25], [-87, -25], [-87, 0], [-87, 25]],
  LM: [[-56, 4], [-29, 19], [-1, 35], [-82, 22], [-55, 37], [-27, 53]],
  LU: [[-32, 32], [0, 32], [32, 32], [-32, 56], [0, 56], [32, 56]],
  RD: [[-32, -32], [0, -32], [32, -32], [-32, -56], [0, -56], [32, -56]],
  RM: [[52, -4], [29, -19], [1, -35], [82, -22], [55, -37], [27, -53]],
  RU: [[53, -25], [53, 0], [53, 25], [87, -25], [87, 0], [87, 25]],
} as const;

/** By a unit's column: the enemy positions that it tries in turn. */
export const targetOrders: readonly (readonly number[])[] = [
  [1, 2, 3, 4, 5, 6],
  [2, 1, 3, 5, 4, 6],
  [3, 2, 1, 6, 5, 4],
];
