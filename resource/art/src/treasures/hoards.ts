// Gold as one buys it, from a single ingot to a dragon’s chest.
import {
  at,
  dot,
  earth,
  gold,
  group,
  jade,
  lacquer,
  lake,
  line,
  night,
  type Picture,
  path,
  type Shades,
  violet,
} from '../core.ts';
import { beasts } from './beasts.ts';
import { fret, gem, gilt, golden, iconOf, iron, lit, plain, rod, studs, sycee, tassel, thin, twin } from './parts.ts';

type Spot = readonly [x: number, y: number, size: number];
const ingots = (...spots: Spot[]) =>
  spots
    .map(([x, y, size]) =>
      at(
        x - 32 * size,
        y - 36 * size,
        group(`stroke-width="${2.6 / size}"`, sycee([gold[4], gold[3], gold[2], gold[1]])),
        size,
      ),
    )
    .join('');
const coin = (x: number, y: number, size = 1) =>
  at(
    x,
    y,
    dot(0, 0, 19, gilt) +
      dot(0, 0, 13, 'none', `stroke="${gold[1]}" stroke-width="3"`) +
      path('M-5 -5H5V5H-5Z', gold[0], plain),
    size,
  );

/** An open chest, its lid leaning back. */
const chest = (wood: Shades, metal: Shades, hoard: string) =>
  path('M22 106L34 34Q100 4 166 34L178 106Z', lit(wood, 0.72)) +
  path('M38 102L48 46Q100 22 152 46L162 102Z', wood[0]) +
  line('M34 38Q100 8 166 38', metal[2], 9) +
  hoard +
  path('M12 104H188L180 184H20Z', lit(wood, 0.72)) +
  twin(path('M30 104H52L56 184H36Z', lit(metal))) +
  path('M8 98H192V116H8ZM18 172H182V188H18Z', lit(metal)) +
  path('M82 106H118V140L100 154L82 140Z', lit(metal)) +
  path('M94 120H106V138H94Z', night[0], thin);
const heap: Spot[] = [
  [100, 56, 1.1],
  [66, 78, 1.1],
  [134, 78, 1.1],
  [100, 90, 1.2],
];

const hoards = [
  () => ingots([100, 106, 2.5]),
  () => ingots([100, 66, 1.7], [56, 134, 1.7], [144, 134, 1.7]),
  () =>
    ingots([100, 46, 1.3], [64, 84, 1.4], [136, 84, 1.4], [100, 124, 1.5], [42, 126, 1.3], [158, 126, 1.3]) +
    path('M2 138Q100 170 198 138L176 180Q100 200 24 180Z', lit(lacquer)) +
    line('M12 152Q100 182 188 152', gold[3], 7),
  () =>
    ingots([72, 52, 1.2], [128, 52, 1.2], [100, 72, 1.4]) +
    path('M54 82Q2 124 16 166Q28 192 100 192Q172 192 184 166Q198 124 146 82Q100 108 54 82Z', lit(lake, 0.72)) +
    path('M40 66Q100 100 160 66L148 98Q100 116 52 98Z', lit(lake)) +
    rod('M52 96Q100 116 148 96', 9, lacquer) +
    tassel(136, 102, lacquer, 44) +
    dot(92, 148, 27, gilt) +
    path('M82 138h20v20h-20Z', lake[0]),
  () => chest(earth, iron, ingots(...heap)),
  () =>
    chest(lake, golden, coin(44, 88) + coin(156, 88) + ingots([100, 38, 1.2], ...heap) + coin(72, 96) + coin(130, 98)),
  () =>
    chest(
      lacquer,
      golden,
      ingots([70, 42, 1.2], [130, 42, 1.2], [100, 30, 1.3], ...heap) +
        gem(52, 90, 13, jade) +
        gem(148, 90, 13, lake) +
        gem(100, 94, 14, violet),
    ) +
    twin(fret(58, 148, 1, gold[3], 18)) +
    studs(46, 180, 10, 12, 3),
  () =>
    chest(
      violet,
      golden,
      ingots([62, 46, 1.2], [138, 46, 1.2], [100, 38, 1.3], ...heap) +
        gem(42, 90, 13, lake) +
        gem(158, 90, 13, lacquer),
    ) + at(42, 84, beasts.dragon(), 0.58),
];
export const hoardPictures: Picture[] = hoards.map((draw, i) => iconOf(`hoard/${i + 1}`, draw));
