// Coats and armour: cut and cloth, then what lies over the chest.
import {
  at,
  dot,
  earth,
  gold,
  lacquer,
  lake,
  line,
  mix,
  night,
  path,
  type Shades,
  silk,
  times,
  violet,
} from '../../core.ts';
import { around, fret, gem, gilt, golden, iron, lit, pale, plain, rod, shine, studs, thin, twin } from '../parts.ts';

const linen: Shades = [mix(silk[0], earth[1], 0.5), silk[0], silk[1], silk[2]];
const satin: Shades = [silk[0], silk[1], '#ffffff', '#ffffff'];
/** Sleeves, skirt and chest. */
const cut = (colours: Shades, skirt = colours) =>
  path('M44 116H156L172 190Q100 204 28 190Z', lit(skirt)) +
  twin(path('M66 18L26 36L4 92L44 108L60 74Z', lit(colours))) +
  path('M66 16Q100 40 134 16L150 40L146 130Q100 144 54 130L50 40Z', lit(colours, 0.7));
/** Plates that hang over the upper arms. */
const shoulders = (colours: Shades, trim: Shades) =>
  twin(path('M70 14Q24 12 10 62L4 84L52 92Q54 50 70 14Z', lit(colours)) + line('M8 76L50 84M20 46L54 58', trim[3], 5));
const belt = (colours: Shades) => path('M50 116Q100 132 150 116V136Q100 152 50 136Z', lit(colours));
/** Rows of small plates. */
const scales = (rows: number, draw: (x: number, y: number) => string) =>
  times(rows, (row) => times(6 - (row % 2), (i) => draw(60 + i * 16 + (row % 2) * 8, 42 + row * 15)).join('')).join('');

const paddedCoat = () =>
  cut(linen) +
  line(
    'M56 60L100 104L144 60M54 96L100 136L146 96M62 36L140 116M138 36L60 116M42 156L76 190M158 156L124 190M80 146L104 190M120 146L96 190',
    linen[0],
    3,
  ) +
  path('M66 16Q100 70 134 16L120 12Q100 40 80 12Z', silk[3]) +
  rod('M54 128Q100 142 146 128', 9, earth) +
  rod('M104 136L98 168M108 136L120 164', 6, earth);

export const leather: Shades = [earth[0], mix(earth[1], lacquer[1], 0.25), mix(earth[2], lacquer[2], 0.15), earth[3]];
const leatherCoat = () =>
  cut(leather) +
  rod('M70 24L138 118', 11, earth) +
  times(4, (i) => path(`M${34 + i * 34} 142h30v46h-30Z`, lit(leather))).join('') +
  studs(48, 176, 4, 34, 5) +
  belt(earth) +
  path('M86 118H116V146H86Z', gilt);

const scaleArmour = () =>
  cut(iron, lacquer) +
  scales(6, (x, y) => path(`M${x - 8} ${y - 10}h16v9q0 10 -8 12q-8 -2 -8 -12Z`, pale(iron, 0.5), thin)) +
  twin(line('M14 74L48 86M24 54L54 66', iron[0], 4)) +
  belt(lacquer) +
  line('M40 178Q100 190 160 178', gold[3], 6) +
  gem(100, 133, 9, lake);

const lamellarArmour = () =>
  cut(lacquer, lacquer) +
  times(
    4,
    (i) =>
      path(
        `M54 ${34 + i * 22}Q100 ${48 + i * 22} 146 ${34 + i * 22}v17Q100 ${65 + i * 22} 54 ${51 + i * 22}Z`,
        lit(night, 0.7),
        thin,
      ) + times(7, (n) => dot(62 + n * 13, 48 + i * 22 + (3 - Math.abs(n - 3)) * 1.6, 2.6, gold[3], plain)).join(''),
  ).join('') +
  shoulders(night, golden) +
  line('M34 168Q100 182 166 168M70 146L62 192M130 146L138 192M100 150V196', gold[3], 5) +
  belt(golden) +
  path('M66 16Q100 52 134 16L124 10Q100 34 76 10Z', gilt);

const mirrorArmour = () =>
  cut(lake, lake) +
  fret(44, 168, 8, gold[3], 12) +
  shoulders(lake, golden) +
  rod('M64 26L84 54M136 26L116 54M54 96L72 90M146 96L128 90', 8, lacquer) +
  dot(100, 80, 41, gilt) +
  dot(100, 80, 32, pale(iron, 0.6)) +
  shine('M78 82Q80 62 98 58', 8) +
  belt(golden) +
  gem(100, 134, 9);

/** The chest is a face with tusks. */
const beastFaceArmour = () =>
  cut(night, night) +
  shoulders(lacquer, golden) +
  line('M34 172Q100 188 166 172', gold[3], 8) +
  path('M52 44L42 20L74 38Q100 28 126 38L158 20L148 44Q164 92 136 124Q100 144 64 124Q36 92 52 44Z', gilt) +
  twin(
    path('M58 58L92 72Q88 88 72 84Q60 78 58 58Z', silk[3]) +
      dot(78, 74, 6, lacquer[1], plain) +
      line('M56 48L92 62', lacquer[1], 7),
  ) +
  path('M88 82H112L118 96Q100 104 82 96Z', gold[1], thin) +
  path('M62 102Q100 112 138 102Q134 128 100 130Q66 128 62 102Z', lacquer[0]) +
  twin(path('M70 104L88 107L78 126ZM66 124L74 100L58 94Z', silk[3], thin)) +
  gem(100, 46, 8);

const flower = (x: number, y: number, size: number) =>
  at(x, y, around(5, 0, 0, () => dot(0, -13, 10, lit(lacquer), thin)) + dot(0, 0, 8, gold[3], thin), size);
const flowerArmour = () =>
  twin(path('M60 20Q6 60 2 150Q10 190 40 196L64 100Z', lit(lacquer))) +
  cut(satin, satin) +
  shoulders(golden, satin) +
  path('M54 34Q100 62 146 34L142 50Q100 78 58 50Z', gilt) +
  twin(flower(54, 168, 0.9) + flower(34, 58, 0.9)) +
  flower(100, 92, 1.6) +
  belt(violet) +
  gem(100, 134, 10, lake) +
  path('M88 146H112L118 194L100 186L82 194Z', lit(violet));

export const armours = [
  paddedCoat,
  leatherCoat,
  scaleArmour,
  lamellarArmour,
  mirrorArmour,
  beastFaceArmour,
  flowerArmour,
];
