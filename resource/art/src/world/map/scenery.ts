// What grows and lies in the world. Woods and mountains fill their tiles to the edge, so that neighbours join.
import { at, dice, earth, gold, line, mix, oval, path, silk, times, tone } from '../../core.ts';
import { type Climate, climates } from '../../land/climates.ts';
import { fields, pond } from '../../land/ground.ts';
import { boulder, mountain } from '../../land/peaks.ts';
import { bamboo, broadleaf, deadTree, fir, type Plant, pine, reeds, shrub, willow } from '../../land/trees.ts';
import { haystack } from '../../land/works.ts';
import { iso } from '../iso.ts';
import { Plot } from './plot.ts';

const sand = [earth[1], mix(earth[2], gold[2], 0.25), mix(earth[3], gold[3], 0.3), silk[3]] as const;
interface Country {
  climate: Climate;
  trees: readonly Plant[];
}
/** The tables say which province is which country. */
export const countries = {
  meadow: { climate: climates.meadow, trees: [broadleaf, pine, pine, fir] },
  forest: { climate: climates.forest, trees: [broadleaf, broadleaf, pine, broadleaf, willow, bamboo] },
  autumn: { climate: climates.autumn, trees: [broadleaf, broadleaf, pine] },
  steppe: { climate: climates.steppe, trees: [fir, fir, broadleaf] },
  desert: { climate: { ...climates.steppe, turf: sand }, trees: [deadTree, boulder, broadleaf, shrub] },
  snow: { climate: climates.snow, trees: [fir, fir, fir, pine] },
} satisfies Record<string, Country>;

/** Darker ground under trees and rocks, soft at its edge. */
function shaded(plot: Plot, share = 1): Plot {
  const wide = plot.side * 104 * share;
  plot.lay(
    ...times(4, (i) =>
      oval(0, 0, wide * (1 - i * 0.1), (wide / 2) * (1 - i * 0.1), plot.climate.turf[0], 'opacity=".07"'),
    ),
  );
  return plot;
}

function mountains({ climate, trees }: Country, seed: number): Plot {
  const plot = shaded(new Plot(2, seed, climate));
  const peaks = [
    [-3, -3, 1.25],
    [-6, 6.4, 0.85],
    [6.4, -6, 0.9],
    [5, 4.6, 0.7],
  ];
  for (const [x, y, size] of peaks)
    plot.set(
      x + plot.chance.range(-1, 1),
      y + plot.chance.range(-1, 1),
      mountain(climate, plot.chance),
      size * plot.chance.range(0.82, 1.12),
      44,
    );
  return plot.grow(300, [...trees, boulder], [0.65, 0.9], (x, y) => Math.max(x, y) > 9);
}

function lake({ climate, trees }: Country, seed: number): Plot {
  const plot = new Plot(2, seed, climate);
  plot.lay(pond([0, 4], 132, climate));
  const banks = climate.snowy ? trees : [willow, reeds, reeds, ...trees];
  plot.grow(260, banks, [0.8, 1.1], (x, y) => Math.hypot(x, y) > 13 && x + y < 4);
  return plot.grow(160, [reeds, reeds, boulder], [0.7, 1], (x, y) => Math.hypot(x, y) > 12.4);
}

function farmland({ climate, trees }: Country, seed: number): Plot {
  const plot = new Plot(2, seed, climate);
  plot.lay(fields([seed, 0], 4, 5, climate));
  return plot.set(11.6, 2, haystack()).grow(200, trees, [0.8, 1], (x, y) => Math.min(x, y) < -11.2);
}

/** Where nothing is sown: low hills of grass, sand or snow. */
function dunes({ climate }: Country, seed: number): Plot {
  const plot = new Plot(2, seed, climate);
  const { turf } = climate;
  const dune =
    path('M-84 0Q-40 -8 -4 -40Q40 -14 88 0Q0 22 -84 0Z', mix(turf[2], turf[3], 0.55)) +
    path('M-4 -40Q40 -14 88 0Q50 10 14 11Q34 -6 6 -16Q-10 -24 -4 -40Z', mix(turf[1], turf[2], 0.3)) +
    line('M-84 0Q-40 -8 -4 -40Q40 -14 88 0', tone(turf[0], 0.1), 1.4) +
    line('M-44 -2q10 -6 22 -4M-28 -12q8 -5 16 -4M-20 5q10 -5 20 -3', turf[1], 1.2, 'opacity=".6"');
  for (const [x, y, size] of [
    [-4, -2.6, 1.4],
    [-2, 5, 1.1],
    [6.4, -1.6, 1.15],
    [5, 7.4, 0.9],
  ])
    plot.lay(at(...iso(x, y), dune, size));
  return plot.grow(26, [boulder, shrub], [0.6, 1]);
}

const isSown = ({ climate }: Country) => [climates.meadow, climates.forest, climates.autumn].includes(climate);
/** Each kind with the number of its pictures in a country. */
export const sceneryKinds = {
  mountains: [3, mountains],
  woods: [
    2,
    ({ climate, trees }, seed) => shaded(new Plot(2, seed, climate)).grow(900, trees, [0.9, 1.4], undefined, 12),
  ],
  grove: [
    2,
    ({ climate, trees }, seed) =>
      shaded(new Plot(1, seed + 3, climate), 0.8).grow(70 + seed * 70, [...trees, shrub], [0.85, 1.25]),
  ],
  rocks: [
    1,
    ({ climate }, seed) =>
      shaded(new Plot(1, seed, climate), 0.8)
        .set(-1, -1, mountain(climate, dice(seed)), 0.56, 60)
        .grow(70, [boulder, shrub], [0.7, 1.1]),
  ],
  lake: [1, lake],
  open: [1, (country, seed) => (isSown(country) ? farmland : dunes)(country, seed)],
} satisfies Record<string, readonly [count: number, draw: (country: Country, seed: number) => Plot]>;
