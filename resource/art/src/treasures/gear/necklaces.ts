// What hangs round the neck: a cord, and something on it.
import {
  at,
  dot,
  earth,
  gold,
  jade,
  lacquer,
  lake,
  line,
  mix,
  night,
  oval,
  path,
  type Shades,
  silk,
  times,
  turned,
  violet,
} from '../../core.ts';
import { around, fret, gem, gilt, golden, iron, lit, pale, plain, rod, tassel, thin, twin } from '../parts.ts';

/** Draws things along the loop, from its upper left to its upper right end, turned outwards. */
const strung = (count: number, draw: (i: number) => string, radius = 74, spread = 125) =>
  times(count, (i) => {
    const turn = spread - (i * spread * 2) / (count - 1);
    const angle = (turn * Math.PI) / 180;
    return at(100 + Math.sin(-angle) * radius, 88 + Math.cos(angle) * radius, turned(turn, 0, 0, draw(i)));
  }).join('');
const loop = (colours: Shades, width = 6) =>
  rod('M44 40A74 74 0 0 0 100 162A74 74 0 0 0 156 40Q130 4 100 6Q70 4 44 40Z', width, colours);

const bone: Shades = [silk[0], silk[1], silk[2], silk[3]];
const boneNecklace = () =>
  loop(earth) +
  strung(
    7,
    (i) => path(`M-11 -10Q0 -16 11 -10Q12 ${i === 3 ? 34 : 22} -2 ${i === 3 ? 48 : 34}Q-10 16 -11 -10Z`, pale(bone)),
    70,
    100,
  );

const shell = (size: number) =>
  at(
    0,
    0,
    oval(0, 6, 17, 24, pale([silk[0], silk[1], mix(silk[2], lacquer[3], 0.3), silk[3]])) +
      line('M0 -10V22M-6 -4h12M-7 4h14M-6 12h12', lacquer[1], 3),
    size,
  );
const shellNecklace = () => loop(jade) + strung(9, (i) => shell(i === 4 ? 1.5 : 1), 72, 120);

const silverNecklace = () =>
  rod('M60 26Q14 60 30 112Q50 152 100 152Q150 152 170 112Q186 60 140 26', 15, iron) +
  twin(dot(60, 24, 13, pale(iron))) +
  path('M56 118Q68 132 84 122Q100 108 116 122Q132 132 144 118Q160 160 124 184H76Q40 160 56 118Z', pale(iron)) +
  fret(78, 146, 3, lake[1], 14) +
  times(3, (i) => dot(76 + i * 24, 192, 7, pale(iron))).join('');

const amber: Shades = [earth[0], mix(lacquer[2], gold[1], 0.5), mix(lacquer[3], gold[2], 0.6), gold[3]];
const amberNecklace = () =>
  loop(golden) +
  strung(8, () => dot(0, 0, 14, lit(amber)), 74, 130) +
  path('M100 82Q152 110 142 154Q130 194 100 194Q70 194 58 154Q48 110 100 82Z', gilt) +
  path('M100 94Q142 118 132 152Q122 184 100 184Q78 184 68 152Q58 118 100 94Z', lit(amber, 0.7)) +
  twin(path('M100 134Q80 108 74 128Q76 144 100 142Z', silk[3], thin)) +
  oval(100, 150, 11, 19, gold[3]) +
  line('M91 144H109M90 153H110', night[0], 5) +
  dot(100, 130, 7, night[0]);

const jadeNecklace = () =>
  loop(lacquer, 8) +
  strung(8, (i) => dot(0, 0, i % 2 ? 10 : 14, i % 2 ? gilt : lit(jade)), 74, 150) +
  tassel(100, 168, lacquer, 26) +
  dot(100, 122, 50, pale(jade)) +
  around(8, 100, 122, () => line('M96 90q0 -9 8 -7q5 5 -1 7', jade[1], 4)) +
  dot(100, 122, 20, gilt) +
  dot(100, 122, 12, jade[0]);

const moonlit: Shades = [lake[2], lake[3], mix(lake[3], '#ffffff', 0.6), '#ffffff'];
const pearl = (size: number) =>
  dot(0, 0, size, pale(moonlit, 0.6)) + dot(-size * 0.3, -size * 0.3, size * 0.25, '#ffffff', plain);
const nineChains = () =>
  loop(golden, 8) +
  strung(9, (i) => pearl(24 - Math.abs(i - 4) * 1.8), 76, 128) +
  path('M72 104Q100 84 128 104L116 124H84Z', gilt) +
  gem(100, 106, 11, lacquer);

const moonlightNecklace = () =>
  around(12, 100, 116, (i) => path(`M94 60L100 ${i % 2 ? 34 : 20}L106 60Z`, moonlit[2], `opacity=".85" ${plain}`)) +
  rod('M30 20Q40 70 66 92M170 20Q160 70 134 92', 7, golden) +
  twin(dot(31, 24, 9, gilt) + dot(40, 56, 11, lit(lake)) + dot(54, 80, 9, gilt)) +
  path('M70 62A62 62 0 1 0 158 92A48 48 0 1 1 70 62Z', gilt) +
  path('M62 76A54 54 0 1 0 152 110A50 50 0 0 1 62 76Z', pale(moonlit, 0.6)) +
  gem(112, 98, 20, lake) +
  tassel(100, 176, violet, 14);

export const necklaces = [
  boneNecklace,
  shellNecklace,
  silverNecklace,
  amberNecklace,
  jadeNecklace,
  nineChains,
  moonlightNecklace,
];
