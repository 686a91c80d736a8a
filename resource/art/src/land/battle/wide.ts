// A battleground as every window shows it, and all round it what only wide windows show.
import { across, box, type Point } from '../../core.ts';
import { type Area, road, sward, turf } from '../ground.ts';
import { inGrove, Landscape } from '../landscape.ts';
import { boulder } from '../peaks.ts';
import { type Plant, shrub } from '../trees.ts';
import { battleArea, near, shadeOf, strew, wayOf } from './field.ts';

/** As much as a window of 21:9 shows when a battle begins. */
export const wideArea: Area = [-1920, -400, 4480, 2000];
const [left, , width] = battleArea;
const right = left + width;
/** Over this width the ground in the middle goes over into that of the sides. */
const rim = 260;

export interface Battleground {
  /** For every window. */
  picture: () => string;
  wide: () => string;
}
/** What lies and stands beside a battleground. */
export interface Sides {
  roadHalf: number;
  trees: readonly Plant[];
  /** How much of the country is wooded, from 0 to 1. */
  groves?: number;
  /** Nothing reminds of war there. */
  isSwept?: boolean;
  lay?: (land: Landscape) => void;
  build: (land: Landscape) => void;
}

/** Room for the crown of the largest tree, which the picture in the middle would cut. */
const clearance = 80;
const isBeside = ([x]: Point) => x < left - clearance || x > right + clearance;

function faded(flat: string): string {
  const [, top, , height] = wideArea;
  const wide = width + rim * 2;
  const [from, to] = [rim / wide, 1 - rim / wide];
  const clear = across(['#fff', 0, 0], ['#fff', from, 1], ['#fff', to, 1], ['#fff', 1, 0]);
  const place = `x="${left - rim}" y="${top}" width="${wide}" height="${height}"`;
  const shape = box(left - rim, top, wide, height, clear);
  return `<mask id="rim" maskUnits="userSpaceOnUse" ${place}>${shape}</mask><g mask="url(#rim)">${flat}</g>`;
}

function widened(
  middle: Landscape,
  { roadHalf, trees, groves = 0.36, isSwept, lay, build }: Sides,
  over: string,
): string {
  const { climate } = middle;
  const land = new Landscape(wideArea, climate, 77);
  const [, top, , height] = wideArea;
  land.lay(turf(wideArea, climate, near));
  for (const way of [
    [-1400, -1160, -920, -680, -460, -180, 80],
    [560, 820, 1100, 1340, 1580, 1820, 2060],
  ])
    land.lay(road(wayOf(way), roadHalf, climate, near));
  lay?.(land);
  land.enclose(middle, (flat) => faded(sward([left - rim, top, width + rim * 2, height], climate, near) + flat));
  land.keepClear(wayOf([-1500, -1200, -900, -600, -300]), 262);
  land.keepClear(wayOf([940, 1240, 1540, 1840, 2140]), 262);
  build(land);
  const where = (spot: Point) => isBeside(spot) && inGrove(spot, 150, groves);
  land.sow({ tries: 1600, plants: trees, sizes: [2.1, 3], reach: 13, where });
  land.sow({ tries: 200, plants: [shrub, shrub, boulder], sizes: [1.3, 2.3], tall: 12, where: isBeside });
  if (!isSwept) {
    strew(land, -1100, left - clearance);
    strew(land, right + clearance, 1800);
  }
  // The picture in the middle lies over this: what nobody sees shall weigh nothing.
  const hidden = box(left + 12, top, width - 24, height, climate.turf[2]);
  return land.picture(over + shadeOf(climate) + hidden);
}

/** Fills what is still free with trees, stones and the traces of war. `over`: what is laid over an area. */
export function finished(
  land: Landscape,
  trees: readonly Plant[],
  where: (spot: Point) => boolean,
  sides: Sides,
  over: (area: Area) => string = () => '',
): Battleground {
  land.sow({ tries: 1200, plants: trees, sizes: [2.1, 3], reach: 13, where });
  land.sow({ tries: 150, plants: [shrub, shrub, boulder], sizes: [1.3, 2.3], tall: 12 });
  if (!sides.isSwept) strew(land, -160, 800);
  return {
    picture: () => land.picture(over(battleArea) + shadeOf(land.climate)),
    wide: () => widened(land, sides, over(wideArea)),
  };
}
