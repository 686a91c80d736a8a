// The maze: walls of stone by torchlight. Its ground has a broad way for the fight; each of its ten halls has a card.
import {
  at,
  box,
  dice,
  down,
  earth,
  glow,
  gold,
  inner,
  jade,
  lacquer,
  lake,
  line,
  mix,
  night,
  oval,
  type Point,
  type Shades,
  silk,
  stone,
  times,
  tone,
  track,
  violet,
} from '../../core.ts';
import { bust } from '../../people/bust.ts';
import { traitsOf } from '../../people/named.ts';
import { treasure } from '../../world/chest.ts';
import { block, drum, edge, floor, iso, put } from '../../world/iso.ts';
import { archway } from '../../world/machines.ts';
import { cauldron, crate, jar, lantern, sack, standard, warDrum, weaponRack } from '../../world/props.ts';
import { amber, climates } from '../climates.ts';
import type { Area } from '../ground.ts';
import { Landscape } from '../landscape.ts';
import { blaze, host } from '../war.ts';
import { pagoda, pavilion } from '../works.ts';

const cell = 8;

/** Flagstones and walls round `middle`; where `isOpen` holds for a point of the plan, no wall stands. */
function labyrinth(
  area: Area,
  middle: Point,
  size: number,
  hue: Shades,
  isOpen: (u: number, v: number) => boolean,
): Landscape {
  const land = new Landscape(area, climates.dusk, hue[1].charCodeAt(2));
  const [paved, wall] = [mix(stone[1], hue[2], 0.34), mix(stone[3], hue[2], 0.34)];
  const spot = (u: number, v: number): Point => [middle[0] + iso(u, v)[0] * size, middle[1] + iso(u, v)[1] * size];
  const isSeen = ([x, y]: Point) =>
    x > -90 * size && x < area[2] + 90 * size && y > -50 * size && y < area[3] + 80 * size;
  const courses = (w: number, d: number) =>
    [1.1, 2.2]
      .map((z) =>
        edge(
          [
            [-w, d, z],
            [w, d, z],
            [w, -d, z],
          ],
          tone(wall, -0.5),
          0.7,
          'stroke-dasharray="11 2"',
        ),
      )
      .join('');
  land.lay(box(...area, tone(paved, -0.5)));
  for (let i = 0; i < 900; i++) {
    const [u, v] = [((i % 30) - 14.5) * cell, (Math.floor(i / 30) - 14.5) * cell];
    if (!isSeen(spot(u, v))) continue;
    const slabs = times(9, (n) =>
      floor((n % 3) * 2.667, Math.floor(n / 3) * 2.667, 2.5, 2.5, 0, tone(paved, land.chance.range(-0.12, 0.14))),
    );
    land.lay(at(...spot(u, v), slabs.join(''), size));
    if (isOpen(u, v)) continue;
    const [du, dv] = land.chance.pick([
      [cell / 2, 0],
      [0, cell / 2],
    ]);
    const [w, d] = [du ? du - 0.8 : 0.55, dv ? dv - 0.8 : 0.55];
    if (!isOpen(u + du * 2, v + dv * 2))
      land.stand(spot(u + du, v + dv), block(-w, -d, 0, w * 2, d * 2, 3.3, wall) + courses(w, d), size, 0);
    land.stand(spot(u, v), block(-0.8, -0.8, 0, 1.6, 1.6, 3.9, wall) + block(-1, -1, 3.9, 2, 2, 0.4, hue[2]), size, 0);
    const isAtWay = [
      [cell, 0],
      [-cell, 0],
      [0, cell],
      [0, -cell],
    ].some(([a, b]) => isOpen(u + a, v + b));
    if (isAtWay || land.chance.next() > 0.9)
      land.place(spot(u + 0.1, v + 0.1), at(0, -78, blaze(land.chance)), size * 0.5);
  }
  return land;
}
const gloom = (area: Area, strength: number) => box(...area, glow([night[0], 0.35, 0], [night[0], 1, strength]));

/** The way runs from the lower left to the upper right, through (320, 480). */
export function mazeGround(): string {
  const area: Area = [0, 0, 640, 1138];
  const land = labyrinth(area, [320, 480], 1.3, violet, (u) => Math.abs(u) < 19);
  const runner =
    floor(-5, -60, 10, 120, 0, lacquer[1]) +
    [-4.3, 4.3].map((u) => line(track([iso(u, -60), iso(u, 60)]), gold[2], 2)).join('');
  land.lay(at(320, 480, runner, 1.3), oval(320, 480, 380, 220, glow([gold[3], 0, 0.26], [gold[3], 0.8, 0])));
  for (const foot of [
    [110, 450],
    [280, 365],
    [450, 280],
  ] as const)
    land.stand(foot, standard(0, 0), 1.4, 5);
  return land.picture(gloom(area, 0.8));
}

const well = (water: string) => drum(0, 0, 0, 2.2, 1.4, stone[3]) + put(0, 0, oval(0, 0, 19, 9, water), 1, 1.4);
const screens = () =>
  times(
    4,
    (i) =>
      block(i * 2.1 - 4, 0.6, 0.3, 2, 0.2, 4.4, silk[3]) +
      block(i * 2.1 - 4.1, 0.6, 0, 0.25, 0.3, 4.9, lacquer[1]) +
      put(i * 2.1 - 3, 0.8, oval(0, 0, 4, 5, lacquer[3]) + line('M0 5Q-4 11 1 17', jade[1], 1.4), 1, 3.5),
  ).join('');
const mirror = (x: number, y: number) =>
  put(
    x,
    y,
    line('M-8 0L0 -10L8 0', gold[1], 3) +
      oval(0, -24, 13, 17, gold[2]) +
      oval(0, -24, 10, 14, down(silk[3], lake[3], lake[2])),
  );

/** The colour of each hall, what stands in it, and who guards its last room. */
const halls: readonly [Shades, () => string, string][] = [
  [amber, () => archway(-3.5, 0, 7, lacquer[1]) + lantern(2.2, 1, 2.6, 0.8), 'rebelsChief'],
  [jade, () => weaponRack(-1, -4) + weaponRack(-4, 0) + put(1.4, 1, well(jade[1])), 'xuChu'],
  [violet, screens, 'wangYi'],
  [
    lake,
    () => crate(-4, -1) + cauldron(0, -1) + jar(3, -1, 1.3) + sack(-1, 3) + jar(1.6, 2.4) + sack(4, 1.6),
    'piratesChief',
  ],
  [stone, () => mirror(-1, -1) + mirror(-2, 3) + mirror(3, -2), 'weiYan'],
  [earth, () => host({ kind: 'spear', cloth: earth, facing: 3, files: 4, ranks: 2 }), 'guardsChief'],
  [lacquer, () => drum(0, 0, 0, 2, 1.4, gold[1]) + at(0, -12, blaze(dice(2)), 0.9), 'huangGai'],
  [night, () => pavilion('store'), 'zhangJiao'],
  [lacquer, () => standard(-3, 1) + standard(1, -3) + warDrum(1, 1, 1.5), 'luBu'],
  [jade, () => at(0, -4, pagoda(1, 'rule'), 0.8) + put(2.6, 5.4, treasure(), 0.36), 'zhugeLiang'],
];

/** 242 x 142; a boss's card shows him in his hall. */
function mazeCard([hue, furniture, boss]: (typeof halls)[number], withBoss: boolean): string {
  const area: Area = [0, 0, 242, 142];
  const middle: Point = [withBoss ? 74 : 121, 88];
  const land = labyrinth(area, middle, 0.72, hue, (u, v) => u > -8 && v > -8 && u < 16 && v < 16);
  land.lay(oval(...middle, 96, 50, glow([gold[3], 0, 0.6], [gold[3], 0.8, 0])));
  land.stand(middle, furniture(), 1, 0);
  const guard =
    box(...area, lacquer[1], 'opacity=".14"') + at(70, 0, inner(bust({ ...traitsOf(boss), turn: -1 }, null)), 0.56);
  return land.picture(gloom(area, 0.3) + (withBoss ? guard : ''));
}

export const mazeCards = Object.fromEntries(
  halls.flatMap((hall, i) => [
    [`maze-hall-${i + 1}`, () => mazeCard(hall, false)],
    [`maze-boss-${i + 1}`, () => mazeCard(hall, true)],
  ]),
);
