// The battlegrounds. Their sights stand in the two corners that the armies leave free.
import { at, dice, dot, lacquer, lake, night, type Point, silk, times } from '../../core.ts';
import { gate } from '../../world/city/grounds.ts';
import { archway, junk, tent } from '../../world/machines.ts';
import { crate, fire, logs, palisade, sack, standard } from '../../world/props.ts';
import { climates } from '../climates.ts';
import { beside, course } from '../course.ts';
import { coveredRam, oxCart, trebuchet, vessel } from '../engines.ts';
import { type Area, fields, pond, river, spotIn, yard } from '../ground.ts';
import { inGrove } from '../landscape.ts';
import { boulder, mountain } from '../peaks.ts';
import { camp } from '../sites.ts';
import { bamboo, broadleaf, deadTree, fir, pine, reeds, willow } from '../trees.ts';
import { barricade, gatehouse, haystack, house, lookout, pagoda, pavilion } from '../works.ts';
import { arena } from './arena.ts';
import { battlefield, belowLane, near } from './field.ts';
import { lair } from './lair.ts';
import { alongWall, cityWall, gateAt, guardTower, sides } from './sides.ts';
import { type Battleground, finished } from './wide.ts';

function field(): Battleground {
  const land = battlefield(climates.meadow, 3);
  land.lay(fields([60, 330], 3, 2, land.climate, near), pond([-150, 130], 130, land.climate, near));
  land.keepClear(
    [
      [20, 310],
      [110, 350],
      [-150, 130],
    ],
    150,
  );
  land.build([150, 190], house(land.chance, true), 2.2);
  land.build([290, 150], house(land.chance), 2.2);
  land.build([170, 50], house(land.chance), 2.2);
  land.stand([250, 250], haystack(), near, 10);
  land.stand([296, 232], haystack(), 1.5, 10);
  land.stand([410, 170], oxCart(lacquer), 1.4, 26);
  camp(land, [470, 960], near, lake);
  land.stand([620, 790], lookout(lake), 1.7, 14);
  for (const foot of [
    [-200, -260],
    [60, -330],
    [820, 1560],
  ] as const)
    land.plant(foot, mountain, 2.3, 62);
  return finished(
    land,
    [broadleaf, broadleaf, pine],
    (spot) => inGrove(spot, 150, Math.abs(belowLane(spot)) / 900),
    sides.field,
  );
}

function siege(): Battleground {
  const land = battlefield(climates.steppe, 5, 170, [gateAt, [300, 330], [440, 480]]);
  land.stand(alongWall(-35.4), cityWall(50, [-20]), 1.7, 0);
  land.stand(alongWall(-32.9), guardTower(), 1.7, 0);
  land.stand(alongWall(-8), cityWall(22.4, [-5, -15]), 1.7, 0);
  land.stand(gateAt, gate(3), 1.7, 0);
  land.stand(alongWall(24), cityWall(15, [-7]), 1.7, 0);
  land.stand(alongWall(26.5), guardTower(), 1.7, 0);
  land.stand(alongWall(50), cityWall(21), 1.7, 0);
  land.keepClear(
    times(44, (i) => alongWall(i * 3 - 82, 2)),
    70,
  );
  land.build(alongWall(-6, -34), pagoda(4), 1.7);
  for (let i = 0; i < 135; i++) {
    const [u, v] = [26 - Math.floor(i / 15) * 10, -92 + (i % 15) * 9];
    const foot = alongWall(v, u);
    const isInside = u < -8 && foot[0] > -240 && foot[0] < 880 && foot[1] > -560;
    if (isInside && Math.hypot(u + 34, v + 6) > 8 && i % 7 !== 3) land.stand(foot, house(land.chance), 1.9, 34);
  }
  camp(land, [520, 1120], near, lake);
  land.build([550, 830], trebuchet(), 1.7, 32);
  land.keepClear([[570, 860]], 90);
  land.build([380, 945], trebuchet(), 1.7, 32);
  land.build([230, 1070], coveredRam(lake), 1.7, 36);
  for (const foot of [
    [660, 720],
    [60, 1090],
  ] as const)
    land.build(foot, barricade(4), near, 20);
  for (const foot of [
    [-30, 520],
    [420, 230],
  ] as const)
    land.stand(foot, fire(0, 0), near, 8);
  return finished(
    land,
    [broadleaf, pine, pine, broadleaf, deadTree],
    (spot) => belowLane(spot) < -480 || inGrove(spot, 120, belowLane(spot) / 2200),
    sides.siege,
  );
}

function riverBank(): Battleground {
  const land = battlefield(climates.meadow, 8, 96);
  const stream = course([
    [-460, 590],
    [-200, 450],
    [40, 290],
    [280, 130],
    [520, -50],
    [760, -190],
    [1160, -480],
  ]);
  land.lay(river(stream, 190, land.climate, near), pond([520, 1010], 170, land.climate, near));
  land.keepClear(stream, 200);
  land.keepClear([[520, 1010]], 180);
  land.place([120, 290], vessel('war'), 1.8);
  land.place([350, 120], vessel('war'), 1.5);
  land.place([-110, 430], vessel('trade'), 1.5);
  for (const [i, foot] of beside(stream, () => 205).entries()) if (i % 7 < 3) land.plant(foot, reeds, near, 0);
  for (const foot of [
    [370, 1040],
    [400, 1072],
    [640, 950],
    [560, 1104],
    [470, 934],
  ] as const)
    land.plant(foot, reeds, 2.1, 0);
  land.build([590, 860], pavilion(), near);
  land.plant([300, 1080], willow, 3.2);
  land.plant([450, 890], willow, 2.4);
  land.stand([520, 1020], junk(0, 0, 1, silk), 0.95, 0);
  for (const foot of [
    [-180, 60],
    [60, -120],
    [-160, -240],
    [330, -330],
  ] as const)
    land.plant(foot, mountain, 2.1, 62);
  return finished(
    land,
    [willow, broadleaf, broadleaf, pine],
    (spot) => inGrove(spot, 130, Math.abs(belowLane(spot)) / 1100),
    sides.river,
  );
}

function wood(): Battleground {
  const land = battlefield(climates.forest, 13, 100, [
    [130, 230],
    [240, 340],
    [360, 560],
  ]);
  land.lay(yard([120, 240], 130, land.climate, near));
  land.build([100, 210], pagoda(2, 'learning'), 1.7, 44);
  land.build([236, 330], at(0, 0, archway(-2.5, 0, 5, night[3]), [-1, 1]), 1.7, 24);
  land.lay(yard([480, 930], 140, land.climate, near));
  land.build([520, 900], tent(0, 0, 1, night, silk[0]), 2.1, 24);
  land.build([420, 950], fire(0, 0), 1.7, 20);
  land.build([540, 985], logs(-2, -2, 2), 1.6, 24);
  land.sow({
    tries: 700,
    plants: [bamboo],
    sizes: [2.3, 3],
    reach: 8,
    tall: 44,
    where: (spot) => inGrove(spot, 110, 0.36),
  });
  return finished(land, [broadleaf, broadleaf, fir, pine], () => true, sides.wood);
}

function snow(): Battleground {
  const land = battlefield(climates.snow, 21, 104);
  land.lay(pond([490, 960], 170, land.climate, near));
  land.keepClear([[490, 960]], 180);
  land.stand([440, 955], boulder(land.climate, land.chance), 1.6, 0);
  land.build([250, 290], lookout(lacquer), near, 16);
  land.build([120, 370], tent(0, 0, 1, lacquer), 2.1, 22);
  land.stand([206, 372], fire(0, 0), 1.6, 8);
  land.stand([300, 225], palisade(0, -8, 8, 'y'), 1.7, 0);
  for (const foot of [
    [40, 220],
    [-190, 300],
    [250, 60],
    [-120, -80],
    [480, -130],
    [140, -260],
    [800, 1400],
  ] as const)
    land.plant(foot, mountain, 2.1, 62);
  const chance = dice(4);
  const flakes = (area: Area) =>
    times((area[2] * area[3]) / 3100, () =>
      dot(...spotIn(area, chance), +chance.range(1.4, 3.2).toFixed(1), land.climate.mist, 'opacity=".85"'),
    ).join('');
  return finished(
    land,
    [fir, fir, fir, pine, broadleaf],
    (spot) => inGrove(spot, 140, Math.abs(belowLane(spot)) / 800),
    sides.snow,
    flakes,
  );
}

function pass(): Battleground {
  const land = battlefield(climates.autumn, 34, 130, [
    [190, 270],
    [300, 340],
    [420, 520],
  ]);
  land.stand([190, 262], at(0, 0, gatehouse(lacquer, 7, 2), [-1, 1]), near, 0);
  land.keepClear(
    [
      [60, 350],
      [190, 280],
      [320, 220],
    ],
    70,
  );
  const peaks: Point[] = [
    [-90, 400],
    [450, 110],
    [-60, 150],
    [250, -20],
    [-260, 330],
    [620, -60],
    [60, -180],
    [-220, -120],
    [400, -260],
  ];
  for (const foot of [...peaks, [640, 1130], [860, 960], [420, 1330], [760, 1440], [120, 1600]] as const)
    land.plant(foot, mountain, 2.1, 62);
  land.build([470, 880], oxCart(lake) + sack(-2, 3) + crate(0, 2), 1.6, 34);
  land.build([600, 770], barricade(5), near, 20);
  land.stand([330, 950], standard(0, 0, lake), near, 4);
  return finished(
    land,
    [broadleaf, broadleaf, pine],
    (spot) => inGrove(spot, 140, Math.abs(belowLane(spot)) / 940),
    sides.pass,
  );
}

export const battlegrounds = { field, siege, river: riverBank, wood, snow, pass, arena, boss: lair };
