// The ground of the expedition's stage, and the map of the battle on the central plains.
import { lacquer, lake, night, type Point } from '../../core.ts';
import { junk } from '../../world/machines.ts';
import { fire } from '../../world/props.ts';
import { amber, climates } from '../climates.ts';
import { course } from '../course.ts';
import { type Area, pond, river, road, turf, yard } from '../ground.ts';
import { inGrove, Landscape } from '../landscape.ts';
import { boulder, mountain } from '../peaks.ts';
import { camp, farm, stockade, temple } from '../sites.ts';
import { laySky } from '../sky.ts';
import { broadleaf, pine, shrub } from '../trees.ts';
import { barricade, gatehouse, lookout } from '../works.ts';

/** The general comes from the left edge; the enemy's ranks stand before the gate, round (270, 420). */
export function expeditionGround(): string {
  const area: Area = [0, 0, 640, 1138];
  const land = new Landscape(area, climates.autumn, 12);
  const way = course([
    [-90, 650],
    [102, 534],
    [212, 468],
    [350, 378],
  ]);
  land.lay(turf(area, land.climate, 1.3), road(way, 48, land.climate, 1.3), yard([290, 420], 190, land.climate));
  laySky(land, 170, 'dawn', 0.9, 0.7);
  land.keepClear(way, 110);
  land.keepClear(
    [
      [130, 350],
      [270, 420],
      [410, 490],
      [250, 310],
      [500, 440],
    ],
    96,
  );
  land.stand([372, 362], gatehouse(lacquer, 11, 2, 'war'), 1.3, 0);
  for (const [x, y, size] of [
    [130, 250, 1.15],
    [10, 300, 1.3],
    [640, 480, 1.35],
    [560, 290, 1.2],
    [-10, 1000, 1.2],
  ])
    land.plant([x, y], mountain, size, 58);
  land.build([470, 570], barricade(4), 1.2, 20);
  land.build([60, 400], fire(0, 0), 1.2, 10);
  camp(land, [210, 740], 1.2, lake);
  land.lay(pond([490, 880], 120, land.climate));
  land.keepClear([[490, 880]], 130);
  const isLand = ([, y]: Point) => y > 220;
  land.sow({
    tries: 900,
    plants: [broadleaf, broadleaf, pine],
    sizes: [1.3, 1.8],
    where: (spot) => isLand(spot) && inGrove(spot, 80, 0.6),
  });
  land.sow({ tries: 150, plants: [shrub, boulder], sizes: [0.9, 1.3], tall: 10, where: isLand });
  return land.picture();
}

/**
 * 640 x 1290: a base on either side, three points between them, and a straight road wherever armies march. The places count
 * from 195 below the upper edge, so that a tall screen has more land and not other roads.
 */
export function plainsMap(): string {
  const area: Area = [0, -195, 640, 1290];
  const land = new Landscape(area, climates.meadow, 15);
  const [red, blue]: Point[] = [
    [84, 450],
    [556, 450],
  ];
  const points: Point[] = [
    [320, 190],
    [320, 450],
    [320, 710],
  ];
  const stream = course([
    [-40, 760],
    [110, 810],
    [300, 880],
    [480, 960],
    [690, 1000],
  ]);
  land.lay(turf(area, land.climate), river(stream, 36, land.climate));
  land.keepClear(stream, 50);
  const ways = [...points.flatMap((point) => [course([red, point]), course([blue, point])]), course(points)];
  land.lay(
    ...ways.map((way) => road(way, 14, land.climate, 0.8)),
    ...points.map((point) => yard(point, 88, land.climate)),
  );
  for (const way of ways) land.keepClear(way, 26);
  land.keepClear(points, 96);
  stockade(land, red, 0.74, lacquer);
  stockade(land, blue, 0.74, lake);
  land.stand(points[1], gatehouse(amber, 2.4, 2, 'rule'), 0.72, 0);
  for (const point of [points[0], points[2]]) land.stand(point, gatehouse(night, 2.4), 0.62, 0);
  farm(land, [520, 770], 0.85);
  temple(land, [530, 230], 0.7);
  land.build([110, 250], lookout(lacquer), 0.7, 14);
  land.stand([110, 812], junk(0, 0), 0.5, 0);
  for (const [x, y, size] of [
    [30, 170, 0.9],
    [140, 90, 0.8],
    [290, 50, 0.6],
    [450, 70, 0.75],
    [610, 130, 0.95],
    [10, 660, 0.7],
    [210, -20, 1],
    [400, -50, 0.9],
    [540, 20, 1.05],
    [590, 900, 0.8],
    [60, -90, 1.1],
    [310, -130, 0.8],
    [480, -110, 1],
    [60, 1080, 0.9],
  ])
    land.plant([x, y], mountain, size, 58);
  land.sow({
    tries: 2200,
    plants: [broadleaf, broadleaf, pine],
    sizes: [0.75, 1.05],
    where: (spot) => inGrove(spot, 60, 0.55),
  });
  land.sow({ tries: 200, plants: [shrub, boulder], sizes: [0.6, 0.9], tall: 10 });
  return land.picture();
}
