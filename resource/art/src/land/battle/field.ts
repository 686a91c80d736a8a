// What all battlegrounds share. Points are those of the figures' layer: the armies meet on the diagonal from the lower
// left to the upper right, and at the closest zoom about x 20 to 620 and y 0 to 1180 are seen.
import { glow, oval, type Point, tone } from '../../core.ts';
import type { Climate } from '../climates.ts';
import { course } from '../course.ts';
import { type Area, road, turf } from '../ground.ts';
import { Landscape } from '../landscape.ts';
import { boulder } from '../peaks.ts';
import { type Plant, shrub } from '../trees.ts';
import { litter } from '../works.ts';

export const battleArea: Area = [-180, -520, 1000, 2200];
/** How much larger things are than in the home city. */
export const near = 1.9;

const middleAt = (x: number) => 600 - (x - 320) * 0.65;
/** How far a spot lies below the line on which the armies meet; above it, less than 0. */
export const belowLane = ([x, y]: Point) => y - middleAt(x);
const lane = course(
  [
    [-420, middleAt(-420)],
    [1060, middleAt(1060)],
  ],
  40,
);

/** Turf with the road of the armies, on which nothing may stand. `branch`: a lesser road that leads to it. */
export function battlefield(climate: Climate, seed: number, roadHalf = 120, branch: readonly Point[] = []): Landscape {
  const land = new Landscape(battleArea, climate, seed);
  const way = course([-460, -180, 80, 320, 560, 820, 1100].map((x, i) => [x, middleAt(x) + (i % 2 ? 16 : -16)]));
  land.lay(turf(battleArea, climate, near));
  if (branch.length) land.lay(road(course(branch), roadHalf * 0.34, climate, near));
  land.lay(road(way, roadHalf, climate, near));
  land.keepClear(lane, 262);
  if (branch.length) land.keepClear(course(branch), 44);
  return land;
}

/** Fills what is still free with trees, stones and the traces of war, and lets the light fall on the middle. */
export function finished(land: Landscape, trees: readonly Plant[], where: (spot: Point) => boolean, over = ''): string {
  land.sow({ tries: 1200, plants: trees, sizes: [2.1, 3], reach: 13, where });
  land.sow({ tries: 150, plants: [shrub, shrub, boulder], sizes: [1.3, 2.3], tall: 12 });
  for (let x = -160; x < 800; x += 64) {
    const side = land.chance.pick([-1, 1]) * land.chance.range(120, 215);
    land.stand([x, middleAt(x) + side], litter(land.climate, land.chance), 1.8, 0);
  }
  const shade = tone(land.climate.turf[0], -0.5);
  return land.picture(over + oval(320, 700, 1500, 1700, glow([shade, 0.2, 0], [shade, 0.62, 0.3])));
}
