// The maps on which the posts of a chapter stand: nine places climb from the foot of the picture to its head.
import {
  at,
  type Dice,
  dice,
  down,
  earth,
  lacquer,
  line,
  night,
  type Point,
  shape,
  silk,
  svg,
  times,
  tone,
  track,
} from '../../core.ts';
import { junk, tent } from '../../world/machines.ts';
import { banner, fire } from '../../world/props.ts';
import type { Climate } from '../climates.ts';
import { apart, beside, course } from '../course.ts';
import { type Area, river, turf, yard } from '../ground.ts';
import { inGrove, Landscape } from '../landscape.ts';
import { boulder, mountain } from '../peaks.ts';
import { camp, city, farm, hermitage, lakeside, ruins, type Site, stockade, temple, village } from '../sites.ts';
import { broadleaf, deadTree, fir, type Plant, pine, reeds, shrub } from '../trees.ts';
import { bridge, gatehouse, lampPost } from '../works.ts';

const area: Area = [0, 0, 640, 2276];
/** How much lower a marker's tip stands than the head of its pin, at which it is anchored. */
const tip = 26;

export interface MapStyle {
  /** 1: the first post lies on the left. -1: everything is the other way round. */
  way: 1 | -1;
  /** The six places beside the road. */
  sites: readonly Site[];
  trees: readonly Plant[];
  /** How much of the land is wooded. */
  wooded: number;
}
export const mapStyles = {
  valley: {
    way: 1,
    sites: [farm, village, lakeside, temple, camp, village],
    trees: [broadleaf, broadleaf, pine],
    wooded: 0.6,
  },
  frontier: {
    way: -1,
    sites: [camp, ruins, hermitage, stockade, temple, ruins],
    trees: [pine, fir, fir, broadleaf, deadTree],
    wooded: 0.46,
  },
} satisfies Record<string, MapStyle>;

const sided = ({ way }: MapStyle, [x, y]: Point): Point => [way > 0 ? x : area[2] - x, y];
const zigzag: readonly Point[] = [
  [190, 2010],
  [440, 1810],
  [180, 1600],
  [460, 1350],
  [200, 1150],
  [460, 930],
  [170, 650],
  [430, 450],
  [190, 200],
];
export const postsOf = (style: MapStyle) => zigzag.map((post) => sided(style, post));

/** The third road crosses the river, the sixth goes through the pass. */
const crossings: Record<number, { at: Point; clear: [before: number, after: number] }> = {
  2: { at: [320, 1500], clear: [70, 84] },
  5: { at: [326, 840], clear: [44, 124] },
};

/** The way from one post to the next. */
function wayOf(style: MapStyle, index: number): Point[] {
  const [from, to] = [index, index + 1].map((i): Point => [zigzag[i][0], zigzag[i][1] + tip]);
  const [x, y] = crossings[index]?.at ?? [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
  const side = Math.sign(to[0] - from[0]);
  const [reach, rise] = index in crossings ? [58, 29] : [34, 52];
  const points: Point[] = [from, [x - side * reach, y + rise], [x + side * reach, y - rise], to];
  return course(
    points.map((point) => sided(style, point)),
    40,
  );
}

function slab(chance: Dice): string {
  const corners = times(7, (i): Point => {
    const [turn, reach] = [((i + chance.next() * 0.5) * Math.PI * 2) / 7, chance.range(11.5, 14)];
    return [Math.cos(turn) * reach, Math.sin(turn) * reach * 0.56];
  });
  const rim = `stroke="${tone(earth[0], -0.3)}" stroke-width="1.3" stroke-linejoin="round"`;
  return at(0, 3, shape(corners, earth[1], rim)) + shape(corners, down(silk[3], silk[1]), rim);
}

/** The road from one post to the next as a picture of its own, and where its upper left corner lies. */
export function roadPiece(style: MapStyle, index: number): { x: number; y: number; draw: () => string } {
  const way = wayOf(style, index);
  const [xs, ys] = [way.map(([x]) => x), way.map(([, y]) => y)];
  const [x, y] = [Math.round(Math.min(...xs)) - 24, Math.round(Math.min(...ys)) - 20];
  const crossing = crossings[index];
  const halves = [way.slice(0, way.length / 2), way.slice(way.length / 2)];
  const stretches = crossing
    ? halves.map((half, i) => half.filter((point) => apart(point, sided(style, crossing.at)) > crossing.clear[i]))
    : [way];
  const paved = (stretch: Point[]) => {
    const chance = dice(index);
    const steps: Point[] = [];
    for (const point of stretch) {
      const [a, b] = steps.at(-1) ?? [0, 0];
      const isOnPost = [way[0], way[way.length - 1]].some((end) => apart(end, point) < 26);
      if (!isOnPost && Math.hypot(point[0] - a, point[1] - b) > 19) steps.push(point);
    }
    const slabs = steps.sort((a, b) => a[1] - b[1]).map(([a, b]) => at(a + chance.range(-2, 2), b, slab(chance)));
    return [34, 26].map((wide) => line(track(stretch), earth[2], wide, 'opacity=".45"')).join('') + slabs.join('');
  };
  const draw = () =>
    svg(
      Math.round(Math.max(...xs)) + 24 - x,
      Math.round(Math.max(...ys)) + 22 - y,
      at(-x, -y, stretches.map(paved).join('')),
    );
  return { x, y, draw };
}

export function postMap(style: MapStyle, climate: Climate, shift: number): string {
  const land = new Landscape(area, climate, 5 + style.way + shift);
  const spot = (x: number, y: number) => sided(style, [x, y]);
  const facing = (way: number, body: string) => at(0, 0, body, [way * style.way, 1]);
  const stream = course([spot(-60, 1330), spot(110, 1372), spot(...crossings[2].at), spot(540, 1585), spot(720, 1610)]);
  land.lay(turf(area, climate, 1.15), river(stream, 40, climate));
  land.keepClear(stream, 56);

  for (const [i, [x, y]] of postsOf(style).entries()) {
    const outward = Math.sign(x - area[2] / 2);
    land.lay(yard([x, y + tip], 66, climate));
    land.keepClear(
      [
        [x, y - 30],
        [x, y + tip],
        [x, y + 66],
      ],
      74,
    );
    land.keepClear([[x + outward * 76, y + 24]], 30);
    if (i < 8)
      land.keepClear(
        wayOf(style, i).filter((_, n) => n % 4 === 0),
        24,
      );
    land.stand(
      [x + outward * 78, y + 16],
      i % 3 === 2 ? tent(0, 0, 1, night) : i % 3 ? lampPost() : banner(0, 0),
      1,
      6,
    );
    if (i % 3 === 2) land.stand([x + outward * 70, y + 50], fire(0, 0), 0.7, 6);
  }
  const across = [
    [490, 2070],
    [130, 1820],
    [110, 1000],
    [510, 1160],
    [500, 650],
    [120, 440],
  ];
  const sites = [...style.sites.slice(shift), ...style.sites.slice(0, shift)];
  for (const [i, site] of sites.entries()) site(land, spot(across[i][0], across[i][1]), 0.95);
  (shift ? farm : village)(land, spot(170, 2215), 0.95);
  city(land, spot(460, 210), 1.05);

  land.stand(spot(...crossings[2].at), facing(1, bridge(6)), 1.15, 0);
  land.stand(spot(500, 1580), junk(0, 0, 1, silk), 0.55, 0);
  for (const [i, foot] of beside(stream, (n) => (n % 2 ? 54 : -54)).entries())
    if (i % 9 < 2 && Math.abs(foot[0] - 320) > 90) land.plant(foot, reeds, 1, 0);
  land.build(spot(...crossings[5].at), facing(-1, gatehouse(lacquer, 6)), 0.95, 0);
  land.keepClear([spot(260, 870), spot(330, 830), spot(400, 800)], 40);
  const peaks = [
    [150, 900, 0.9],
    [30, 860, 1.1],
    [490, 800, 0.62],
    [610, 850, 1],
    [40, 150, 1.1],
    [150, 70, 0.9],
    [300, 60, 0.8],
    [620, 70, 1],
    [630, 1420, 0.9],
    [10, 1290, 0.9],
    [640, 440, 0.85],
    [0, 660, 0.8],
    [620, 1930, 0.85],
  ];
  for (const [x, y, size] of peaks) land.plant(spot(x, y), mountain, size, 58);
  for (const [x, y] of [
    [60, 170],
    [320, 70],
    [600, 90],
    [20, 880],
    [630, 870],
  ])
    land.mist(spot(x, y), 190, 0.55);

  land.sow({
    tries: 2600,
    plants: climate.snowy ? [fir, fir, ...style.trees] : style.trees,
    sizes: [0.95, 1.35],
    where: (point) => inGrove(point, 70, style.wooded),
  });
  land.sow({ tries: 330, plants: [shrub, shrub, boulder], sizes: [0.7, 1.1], tall: 10 });
  return land.picture();
}
