// Caps and helmets, seen from the front.
import {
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
  stone,
  violet,
} from '../../core.ts';
import { around, gem, gilt, iron, lit, pale, plain, rod, shine, studs, thin, twin } from '../parts.ts';
import { leather } from './armours.ts';

const felt: Shades = [stone[0], mix(stone[1], earth[1], 0.5), mix(stone[2], earth[2], 0.5), silk[1]];
const bowl = 'M36 120Q34 44 100 36Q166 44 164 120Z';
/** What guards neck and ears, with the dark inside. */
const neck = (colours: Shades) =>
  path('M38 108L20 176Q100 198 180 176L162 108Z', lit(colours)) +
  path('M66 112H134L130 188Q100 192 70 188Z', night[0]) +
  twin(path('M40 112H72L68 178L32 166Z', lit(colours)));

const feltCap = () =>
  path('M40 122Q34 40 92 36Q130 20 146 52Q172 74 162 122Z', lit(felt)) +
  line('M92 40Q78 60 82 96M128 40Q140 62 132 98', felt[0], 5) +
  path('M98 62h30v28h-30Z', silk[1]) +
  line('M94 68h8M94 82h8M124 68h8M124 82h8', night[0], 3) +
  path('M24 114Q100 142 176 114L180 146Q100 184 20 146Z', pale(felt));

const leatherCap = () =>
  neck(leather) +
  path(bowl, lit(leather)) +
  line('M100 40V116M66 52Q56 80 58 116M134 52Q144 80 142 116', silk[1], 4, 'stroke-dasharray="9 8"') +
  path('M30 104Q100 126 170 104V126Q100 148 30 126Z', lit(earth)) +
  studs(48, 122, 2, 20, 5) +
  studs(132, 122, 2, 20, 5) +
  dot(100, 34, 12, gilt);

const ironHelmet = () =>
  path('M100 34Q70 -10 112 2Q150 0 160 44Q136 26 112 40Z', lit(lacquer)) +
  neck(lacquer) +
  line('M28 150L68 158M172 150L132 158', gold[3], 4) +
  path(bowl, pale(iron)) +
  line('M74 44Q62 76 64 116M126 44Q138 76 136 116M100 38V116', iron[0], 4) +
  path('M30 104Q70 116 100 100Q130 116 170 104V126Q128 126 100 142Q72 126 30 126Z', lit(iron)) +
  studs(48, 118, 2, 18, 4) +
  studs(134, 118, 2, 18, 4);

const fur: Shades = [gold[0], gold[1], gold[2], gold[3]];
const tigerHelmet = () =>
  neck(fur) +
  twin(dot(46, 48, 24, lit(fur)) + dot(46, 48, 12, lacquer[2], thin)) +
  path('M26 112Q26 38 100 32Q174 38 174 112Q160 138 134 132H66Q40 138 26 112Z', lit(fur, 0.8)) +
  line('M100 38V62M80 42L86 62M120 42L114 62M30 92L52 98M32 114L52 114M170 92L148 98M168 114L148 114', night[0], 8) +
  twin(dot(70, 86, 12, silk[3]) + dot(73, 87, 5.5, night[0], plain)) +
  path('M86 98H114L100 114Z', lacquer[1]) +
  path('M62 118Q100 108 138 118L130 136H70Z', silk[3]) +
  twin(path('M72 128H90L80 160Z', silk[3]));

const wing = 'M58 106Q-2 98 2 26Q20 48 36 48Q24 28 34 10Q48 42 74 66Z';
const phoenixHelmet = () =>
  path('M92 40Q60 -14 100 4Q128 -14 150 22Q170 8 176 44Q140 30 112 42Z', lit(lacquer)) +
  neck(lake) +
  line('M28 150L68 158M172 150L132 158', gold[3], 4) +
  path(bowl, pale(iron)) +
  twin(path(wing, gilt) + line('M16 52Q28 76 54 86M40 42Q48 62 62 72', gold[0], 4)) +
  path('M30 108Q70 118 100 108Q130 118 170 108V128Q100 144 30 128Z', gilt) +
  path('M100 40Q124 62 112 84L124 108Q100 132 76 108L88 84Q76 62 100 40Z', gilt) +
  gem(100, 100, 11, lacquer);

const lionHelmet = () =>
  path('M104 30Q90 -8 130 4Q164 12 160 52Q136 28 108 36Z', lit(violet)) +
  neck(night) +
  line('M28 152L68 160M172 152L132 160', gold[3], 5) +
  around(12, 100, 84, () => dot(100, 26, 19, lit(lacquer))) +
  path('M46 78Q48 36 100 34Q152 36 154 78Q152 124 100 128Q48 124 46 78Z', gilt) +
  line('M60 62Q74 50 90 64M140 62Q126 50 110 64', lacquer[1], 8) +
  twin(dot(74, 76, 10, silk[3]) + dot(77, 77, 5, night[0], plain)) +
  oval(100, 94, 15, 9, lacquer[2]) +
  path('M68 108Q100 116 132 108L126 130H74Z', night[0]) +
  twin(path('M76 110L92 113L83 132Z', silk[3], thin)) +
  gem(100, 46, 8, lake);

/** A pheasant’s tail feather. */
const plume = () => inkFeather + line('M90 74Q70 0 28 10Q-4 26 10 126', night[0], 5, 'stroke-dasharray="3 15"');
const inkFeather = rod('M90 74Q70 0 28 10Q-4 26 10 126', 13, [earth[0], silk[0], silk[2], silk[3]]);
const crownOfPurpleGold = () =>
  twin(plume()) +
  dot(100, 54, 20, lit(night)) +
  path('M36 92L66 108L74 56L100 84L126 56L134 108L164 92L156 158H44Z', lit(violet, 0.7)) +
  line('M50 110L72 126L80 82L100 106L120 82L128 126L150 110', gold[3], 6) +
  path('M36 146Q100 168 164 146V170Q100 194 36 170Z', gilt) +
  path('M100 24L114 48L100 76L86 48Z', gilt) +
  gem(100, 138, 16, lacquer) +
  twin(gem(58, 162, 8, jade)) +
  shine('M48 120V138', 4);

export const helmets = [feltCap, leatherCap, ironHelmet, tigerHelmet, phoenixHelmet, lionHelmet, crownOfPurpleGold];
