// Seals: a block, and what one holds it by.
import { at, dot, earth, gold, jade, lacquer, lake, line, mix, night, path, type Shades, silk } from '../../core.ts';
import { fret, gem, gilt, golden, iron, lit, pale, plain, rod, tassel, thin, twin } from '../parts.ts';
import { seal as lionSeal } from '../relics.ts';
import { bronze } from './weapons.ts';

/** The block from above and from the front; its foot is still red. */
const block = (colours: Shades, top = 96) =>
  path(`M50 ${top}H150L168 ${top + 22}H32Z`, colours[3]) +
  path(`M32 ${top + 22}H168V172H32Z`, lit(colours)) +
  path('M32 170H168V186H32Z', lacquer[2]);

const clay: Shades = [
  earth[0],
  mix(earth[1], lacquer[2], 0.35),
  mix(earth[2], lacquer[3], 0.3),
  mix(earth[3], lacquer[3], 0.2),
];
const claySeal = () =>
  path('M32 112Q30 96 54 96H146Q172 94 168 116L172 172Q100 184 28 172Z', lit(clay)) +
  path('M28 168Q100 180 172 168L168 186Q100 194 32 186Z', lacquer[2]) +
  path('M74 104Q84 78 72 60Q72 32 102 34Q132 36 126 64Q116 82 128 104Q100 114 74 104Z', lit(clay)) +
  line('M54 128l12 16l-8 14M138 120l-8 14l10 10', clay[0], 4);

const pearwoodSeal = () =>
  block([earth[0], lacquer[1], mix(earth[1], lacquer[2], 0.4), earth[2]], 104) +
  line('M44 140Q90 128 156 142M44 156Q110 146 156 158', earth[0], 4) +
  path(
    'M78 110Q90 80 74 58Q70 24 100 22Q130 24 126 58Q110 80 122 110Z',
    lit([earth[0], lacquer[1], mix(earth[1], lacquer[2], 0.4), earth[2]]),
  ) +
  rod('M78 84H122', 8, lacquer) +
  tassel(150, 84, lacquer, 36) +
  line('M120 84H150', lacquer[2], 4);

/** A tortoise, as the law demands. */
const bronzeSeal = () =>
  block(bronze) +
  fret(46, 132, 6, gold[4], 16) +
  twin(path('M50 78L30 104L52 108L68 90Z', lit(bronze))) +
  path('M142 74Q150 40 174 46Q192 58 180 76Q166 88 148 92Z', lit(bronze)) +
  dot(172, 60, 4, night[0], plain) +
  path('M36 90Q38 30 94 28Q150 30 154 90Q96 108 36 90Z', lit(jade)) +
  line(
    'M70 48L94 40L120 48L126 72L94 82L64 72ZM70 48L52 44M120 48L136 46M126 72L150 82M64 72L42 82M94 82V98',
    jade[0],
    5,
  );

/** A silver fish bends over it, on a blue cord. */
const silverSeal = () =>
  block(iron) +
  fret(46, 132, 6, lake[1], 16) +
  path('M34 96Q28 28 98 24Q150 24 158 66L184 44Q180 78 186 104L156 90Q140 60 104 66Q72 72 74 100Z', pale(iron)) +
  line('M70 44Q88 60 80 76M92 36Q108 48 102 62M114 34Q128 46 124 62M134 42Q144 52 142 66', lake[1], 5) +
  dot(52, 64, 6, night[0]) +
  rod('M92 96Q92 76 110 82Q124 92 108 104', 7, lake) +
  line('M110 102Q144 104 156 112', lake[2], 6) +
  tassel(160, 112, lake, 44);

const tiger: Shades = [gold[0], gold[1], gold[2], gold[4]];
const generalsSeal = () =>
  block(golden) +
  path('M46 124H154V164H46Z', lacquer[2]) +
  fret(56, 134, 5, gold[3], 18) +
  rod('M150 78Q186 80 178 48Q168 34 160 48', 11, golden) +
  path('M62 60Q120 36 152 66Q166 90 156 108H120L112 94L100 108H58Z', lit(tiger)) +
  line('M104 54L108 76M122 54L128 78M140 62L146 82', night[0], 7) +
  dot(36, 30, 12, lit(tiger)) +
  dot(84, 30, 12, lit(tiger)) +
  path('M22 58Q24 24 60 22Q96 24 98 58Q96 92 60 96Q24 92 22 58Z', lit(tiger)) +
  line('M60 26V42M46 30L50 42M74 30L70 42M26 60H38M94 60H82', night[0], 6) +
  dot(46, 56, 6, night[0]) +
  dot(74, 56, 6, night[0]) +
  path('M50 70H70L60 80Z', lacquer[1]) +
  line('M48 84Q60 90 72 84', night[0], 4);

/** A lion on blue jade, on a cushion of silk. */
const marquisSeal = () =>
  path('M14 158Q0 176 16 194H184Q200 176 186 158Z', lit(lacquer)) +
  line('M20 178H180', gold[3], 7) +
  tassel(20, 164, golden, 22) +
  tassel(180, 164, golden, 22) +
  at(14, -4, lionSeal(lake, golden), 0.86);

const white: Shades = [silk[0], mix(silk[1], jade[3], 0.3), mix(silk[3], jade[3], 0.25), '#ffffff'];
/** White jade with a corner of gold, and a dragon coiled on it. */
const sealOfTheMandate = () =>
  path('M14 164Q0 180 16 196H184Q200 180 186 164Z', gilt) +
  block(white, 100) +
  path('M134 172L168 138V172Z', gilt) +
  fret(44, 134, 5, jade[1], 17) +
  rod('M60 108Q26 84 54 66Q92 56 120 88Q152 104 160 74Q160 46 132 52', 22, jade) +
  line('M46 84l-12 -8M66 66l-4 -14M98 74l8 -12M148 92l12 6', gold[3], 7) +
  path('M136 30Q154 4 176 12Q156 18 154 38ZM112 26Q116 0 140 -2Q124 10 132 32Z', gilt) +
  path('M146 34Q162 56 144 72Q120 84 92 76L68 64Q66 50 84 48L104 30Q126 18 146 34Z', lit(jade, 0.75)) +
  dot(118, 44, 8, gold[4], thin) +
  dot(116, 45, 4, night[0], plain) +
  path('M78 66L110 68L100 76Z', silk[3], thin) +
  gem(50, 52, 13, lacquer);

export const seals = [claySeal, pearwoodSeal, bronzeSeal, silverSeal, generalsSeal, marquisSeal, sealOfTheMandate];
