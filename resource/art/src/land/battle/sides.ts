// What only wide windows show of the battlegrounds: the country to the left and to the right of them.
import { lacquer, lake, type Point, times } from '../../core.ts';
import { styleOf } from '../../world/city/style.ts';
import { rampart } from '../../world/hall.ts';
import { iso } from '../../world/iso.ts';
import { tower } from '../../world/map/towns.ts';
import { banner, fire } from '../../world/props.ts';
import { course } from '../course.ts';
import { trebuchet, vessel } from '../engines.ts';
import { fields, pond, river } from '../ground.ts';
import type { Landscape } from '../landscape.ts';
import { mountain } from '../peaks.ts';
import { camp, farm, temple, village } from '../sites.ts';
import { bamboo, broadleaf, deadTree, fir, pine, willow } from '../trees.ts';
import { house, masonry, pavilion } from '../works.ts';
import { near } from './field.ts';
import type { Sides } from './wide.ts';

const peaks = (land: Landscape, feet: readonly Point[]) => {
  for (const foot of feet) land.plant(foot, mountain, 2.2, 62);
};

const field: Sides = {
  roadHalf: 120,
  trees: [broadleaf, broadleaf, pine],
  build(land) {
    village(land, [-560, 330], near);
    farm(land, [-1000, 560], near);
    temple(land, [1110, 700], near);
    camp(land, [1560, 420], near, lake);
    village(land, [1330, 1180], near);
    peaks(land, [
      [-900, 40],
      [-1130, 130],
      [-640, -60],
      [1700, 1000],
      [1880, 900],
    ]);
  },
};

/** The city wall runs from the lower left to the upper right, `v` from its gate. */
export const gateAt: Point = [190, 262];
export const alongWall = (v: number, u = 0): Point => [gateAt[0] + iso(u, v)[0] * 1.7, gateAt[1] + iso(u, v)[1] * 1.7];
export const cityWall = (long: number, flags: readonly number[] = []) =>
  rampart(-1.5, -long, 3, long, 5.4, masonry) + flags.map((v) => banner(0, v, lacquer, 5.4, 36)).join('');
export const guardTower = () => tower(0, 0, 6, styleOf('guard', 3), 5);

const siege: Sides = {
  roadHalf: 170,
  trees: [broadleaf, pine, deadTree],
  build(land) {
    for (const v of [72, 96]) {
      land.stand(alongWall(v - 2), cityWall(20, [-10]), 1.7, 0);
      land.stand(alongWall(v), guardTower(), 1.7, 0);
    }
    land.keepClear(
      times(20, (i) => alongWall(46 + i * 3, 2)),
      70,
    );
    for (let i = 0; i < 72; i++) {
      const foot = alongWall(7 + (i % 9) * 9, -14 - Math.floor(i / 9) * 10);
      if (foot[0] < -250 && i % 5 !== 3) land.stand(foot, house(land.chance), 1.9, 34);
    }
    camp(land, [1090, 720], near, lake);
    camp(land, [-560, 1400], near, lake);
    land.build([980, 470], trebuchet(), 1.7, 32);
    land.build([1420, 560], trebuchet(), 1.7, 32);
    land.stand([-420, 790], fire(0, 0), near, 8);
  },
};

const riverBank: Sides = {
  roadHalf: 96,
  trees: [willow, broadleaf, broadleaf, pine],
  lay(land) {
    const stream = course([
      [-2100, 1720],
      [-1700, 1400],
      [-1300, 1130],
      [-860, 850],
      [-460, 590],
      [-200, 450],
      [40, 290],
      [280, 130],
      [520, -50],
      [760, -190],
      [1160, -480],
    ]);
    land.lay(river(stream, 190, land.climate, near));
    land.keepClear(stream, 200);
  },
  build(land) {
    land.place([-520, 660], vessel('war'), 1.8);
    land.place([-940, 930], vessel('trade'), 1.5);
    village(land, [-820, 330], near);
    land.build([1010, 560], pavilion(), near);
    farm(land, [1290, 860], near);
    peaks(land, [
      [-480, 90],
      [-660, 190],
      [-1200, 420],
      [1800, 700],
    ]);
  },
};

const wood: Sides = {
  roadHalf: 100,
  trees: [broadleaf, broadleaf, fir, pine],
  groves: 0.8,
  lay: (land) => land.lay(pond([1130, 760], 150, land.climate, near)),
  build(land) {
    land.keepClear([[1130, 760]], 170);
    temple(land, [-620, 420], near);
    land.sow({ tries: 90, plants: [bamboo], sizes: [2.3, 3], reach: 8, where: ([x]) => Math.abs(x - 320) > 580 });
  },
};

const snow: Sides = {
  roadHalf: 104,
  trees: [fir, fir, pine, broadleaf],
  build(land) {
    camp(land, [-560, 560], near, lacquer);
    village(land, [1130, 720], near);
    peaks(land, [
      [-380, 60],
      [-560, 190],
      [-820, 260],
      [-1010, 400],
      [-1300, 560],
      [1480, 960],
      [1650, 820],
    ]);
  },
};

const pass: Sides = {
  roadHalf: 130,
  trees: [broadleaf, broadleaf, pine],
  build(land) {
    camp(land, [1080, 640], near, lake);
    land.lay(fields([1500, 560], 3, 2, land.climate, near));
    land.keepClear([[1500, 560]], 160);
    peaks(land, [
      [-360, 480],
      [-500, 330],
      [-700, 500],
      [-420, 160],
      [-880, 640],
      [-720, 270],
      [-1100, 740],
      [1040, 1010],
      [1240, 1120],
      [1480, 980],
      [1740, 860],
    ]);
  },
};

export const sides = { field, siege, river: riverBank, wood, snow, pass };
