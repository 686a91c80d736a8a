// Signs of the sets of gear: each shows what it is named after, and is known at twenty pixels.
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
  type Picture,
  path,
  type Shades,
  silk,
} from '../core.ts';
import { beasts } from './beasts.ts';
import { gilt, golden, iconOf, lit, pale, plain, rod, thin, twin } from './parts.ts';

const eye = (x: number, y: number, size = 12) => dot(x, y, size, gold[3]) + dot(x, y, size * 0.5, night[0], plain);

const shell: Shades = [jade[0], jade[1], jade[2], jade[3]];
/** From above, as it swims. */
const tortoise = () =>
  twin(
    path(
      'M62 62Q14 34 10 62Q14 92 50 92ZM56 138Q20 152 24 182Q58 186 78 160Z',
      lit([jade[0], jade[0], jade[1], jade[2]]),
    ),
  ) +
  path('M74 52Q70 2 100 2Q130 2 126 52Z', lit([jade[0], jade[0], jade[1], jade[2]])) +
  twin(dot(88, 24, 6, gold[3], thin)) +
  path('M100 36Q168 44 170 112Q162 184 100 194Q38 184 30 112Q32 44 100 36Z', lit(shell, 0.72)) +
  line(
    'M100 72L134 94V134L100 156L66 134V94ZM100 72V40M134 94L162 80M134 134L158 152M100 156V190M66 134L42 152M66 94L38 80',
    jade[0],
    9,
  );

const feathers: Shades = [earth[0], earth[0], earth[1], earth[2]];
const falcon = () =>
  path('M60 40Q110 -6 158 40Q184 72 176 124L190 192H54Q82 160 60 132Q36 100 60 40Z', lit(feathers, 0.75)) +
  path('M62 128Q100 116 132 150Q150 172 148 192H54Q82 160 62 128Z', silk[3]) +
  path('M66 62Q8 60 6 128Q26 108 64 116Q84 92 66 62Z', gilt) +
  line('M74 150l14 12M98 150l14 14M92 176l14 10', earth[0], 8) +
  line('M66 46L118 62', night[0], 12) +
  eye(96, 78, 17);

const ram = () =>
  path('M100 46Q146 50 144 96L124 178Q100 198 76 178L56 96Q54 50 100 46Z', pale(silk, 0.7)) +
  twin(
    rod('M88 42Q36 6 18 62Q10 116 48 118Q72 108 62 84Q50 74 42 88', 21, golden) +
      path('M70 96L94 104Q90 120 78 118Q68 110 70 96Z', gold[3]) +
      dot(82, 108, 5, night[0], plain),
  ) +
  line('M88 164Q100 172 112 164M100 150V166', earth[0], 8) +
  path('M72 44Q82 18 100 28Q118 18 128 44Q114 66 100 58Q86 66 72 44Z', silk[3]);

const back: Shades = [night[0], night[1], lake[1], lake[2]];
/** In flight, with its forked tail. */
const swallow = () =>
  path('M118 108L192 196L134 168L120 198L88 130Z', lit(back)) +
  path('M100 92Q70 10 4 6Q14 76 74 122Z', lit(back)) +
  path('M86 84Q120 26 196 30Q184 92 122 124Z', lit(back)) +
  path('M36 108Q44 76 84 76Q128 84 130 134Q104 150 74 140Q44 136 36 108Z', lit(back)) +
  path('M38 112Q70 116 92 144Q60 146 42 130Z', silk[3]) +
  path('M38 102Q56 100 64 118Q50 126 40 120Z', lacquer[2], thin) +
  path('M40 96L10 112L38 116Z', gilt) +
  eye(62, 94, 8);

const hide: Shades = [earth[0], mix(earth[0], lacquer[1], 0.3), mix(earth[1], lacquer[1], 0.3), earth[2]];
const ox = () =>
  twin(path('M66 60Q6 70 10 4Q34 36 78 34Z', pale(silk)) + path('M56 72Q16 70 10 96Q36 110 58 98Z', lit(hide))) +
  path('M100 28Q150 32 150 84L134 146Q144 190 100 194Q56 190 66 146L50 84Q50 32 100 28Z', lit(hide, 0.72)) +
  path('M64 148Q100 126 136 148Q142 188 100 192Q58 188 64 148Z', silk[1]) +
  twin(eye(76, 92, 11) + dot(84, 158, 7, night[0], plain)) +
  rod('M84 166Q82 196 100 196Q118 196 116 166', 8, golden) +
  path('M82 30Q100 76 118 30Z', earth[0]);

const pine = () =>
  rod('M100 196Q92 150 104 100', 20) +
  path(
    'M20 158Q14 122 50 122Q66 98 100 108Q134 98 150 122Q186 122 180 158Q140 170 100 160Q60 170 20 158Z',
    lit(shell, 0.7),
  ) +
  path(
    'M34 108Q30 76 60 74Q76 54 100 60Q124 54 140 74Q170 76 166 108Q134 118 100 110Q66 118 34 108Z',
    lit(shell, 0.7),
  ) +
  path('M54 60Q52 30 76 28Q100 -4 124 28Q148 30 146 60Q124 70 100 64Q76 70 54 60Z', lit(shell, 0.7));

const { tiger, wolf, bear } = beasts;
export const signPictures: Picture[] = Object.entries({
  tiger,
  tortoise,
  falcon,
  ram,
  wolf,
  swallow,
  ox,
  pine,
  bear,
}).map(([name, draw]) => iconOf(`set/${name}`, draw));
