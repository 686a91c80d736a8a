// What all battlegrounds share. Points are those of the figures' layer: the armies meet on the diagonal from the lower
// left to the upper right, and at the closest zoom about x 20 to 620 and y 0 to 1180 are seen.
import { glow, oval, type Point, tone } from '../../core.ts';
import type { Climate } from '../climates.ts';
import { course } from '../course.ts';
import { type Area, road, turf } from '../ground.ts';
import { Landscape } from '../landscape.ts';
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
/** The road of the armies through these places. */
export const wayOf = (places: readonly number[]) => course(places.map((x, i) => [x, middleAt(x) + (i % 2 ? 16 : -16)]));

/** Turf with the road of the armies, on which nothing may stand. `branch`: a lesser road that leads to it. */
export function battlefield(climate: Climate, seed: number, roadHalf = 120, branch: readonly Point[] = []): Landscape {
  const land = new Landscape(battleArea, climate, seed);
  land.lay(turf(battleArea, climate, near));
  if (branch.length) land.lay(road(course(branch), roadHalf * 0.34, climate, near));
  land.lay(road(wayOf([-460, -180, 80, 320, 560, 820, 1100]), roadHalf, climate, near));
  land.keepClear(lane, 262);
  if (branch.length) land.keepClear(course(branch), 44);
  return land;
}

/** Litter of war on both sides of the road, between two places. */
export function strew(land: Landscape, from: number, to: number): void {
  for (let x = from; x < to; x += 64) {
    const side = land.chance.pick([-1, 1]) * land.chance.range(120, 215);
    land.stand([x, middleAt(x) + side], litter(land.climate, land.chance), 1.8, 0);
  }
}

/** The light that falls on the middle. It is the same on every part of a ground. */
export function shadeOf({ turf: [dark] }: Climate): string {
  const shade = tone(dark, -0.5);
  return oval(320, 1040, 4500, 5100, glow([shade, 0.2 / 3, 0], [shade, 0.62 / 3, 0.3]));
}
