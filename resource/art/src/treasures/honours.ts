// What is won: medals on silk, a cup of bronze, a seat of honour.
import { dot, earth, gold, jade, lacquer, lake, line, mix, night, path, type Shades } from '../core.ts';
import { around, fret, gem, gilt, golden, iron, lit, pale, rod, tassel, thin, twin } from './parts.ts';

const copper: Shades = [
  earth[0],
  mix(earth[1], lacquer[1], 0.3),
  mix(earth[2], lacquer[3], 0.4),
  mix(earth[3], lacquer[3], 0.3),
];
/** A round plate with cloud edges that hangs from a knotted cord. */
const medal = (metal: Shades, cord: Shades, sign: string) =>
  rod('M100 8Q70 0 68 22Q72 40 100 40Q128 40 132 22Q130 0 100 8M100 40V60', 7, cord) +
  twin(tassel(34, 122, cord, 46)) +
  around(8, 100, 118, () => dot(100, 64, 21, lit(metal))) +
  dot(100, 118, 58, pale(metal, 0.7)) +
  dot(100, 118, 43, lit(cord, 0.7)) +
  sign;
const digits = {
  one: 'M86 104L102 92V146M86 146H118',
  two: 'M82 104Q86 90 102 92Q122 96 114 114L82 146H120',
  three: 'M84 94H116L98 114Q120 116 116 134Q108 152 82 142',
};
const numbered = (metal: Shades, cord: Shades, digit: keyof typeof digits) =>
  medal(metal, cord, line(digits[digit], night[0], 17) + line(digits[digit], gold[4], 10));

/** For the first: wine out of a gilt tripod. */
const ranking = () =>
  path('M78 130L60 192H80L100 146L120 192H140L122 130Z', gilt) +
  rod('M138 78Q178 76 170 110Q160 130 130 122', 9, golden) +
  rod('M82 46V18M118 46V18', 6, golden) +
  dot(82, 14, 10, gilt) +
  dot(118, 14, 10, gilt) +
  path('M6 30Q54 52 100 46Q150 46 192 22Q168 62 138 70V122Q100 156 62 122V72Q26 64 6 30Z', lit(golden, 0.7)) +
  path('M62 82H138V106H62Z', lacquer[2]);

const throne = () =>
  path('M30 104V26Q40 10 56 20Q78 0 100 8Q122 0 144 20Q160 10 170 26V104Z', gilt) +
  path('M48 100V40Q100 16 152 40V100Z', lit(lacquer, 0.7)) +
  around(6, 100, 66, () => dot(100, 50, 9, gold[3], thin)) +
  gem(100, 66, 9, jade) +
  path('M34 128H166V164H34Z', lit(lacquer)) +
  fret(48, 138, 7, gold[3], 13) +
  path('M30 106H170L178 130H22Z', lake[2]) +
  line('M34 124H166', gold[3], 5) +
  twin(rod('M18 88V188', 13, golden) + dot(18, 80, 14, gilt)) +
  path('M6 180H194V194H6Z', gilt);

export const honours = {
  medal: () =>
    medal(
      golden,
      lacquer,
      around(5, 100, 118, () => path('M100 118L88 100L100 82L112 100Z', gold[3], thin)),
    ),
  medalGold: () => numbered(golden, lacquer, 'one'),
  medalSilver: () => numbered(iron, lake, 'two'),
  medalBronze: () => numbered(copper, jade, 'three'),
  ranking,
  throne,
};
