// Heads of beasts, as they look from shields, banners and sets of gear.
import { dot, earth, gold, jade, lacquer, line, mix, night, oval, path, type Shades, silk, stone } from '../core.ts';
import { gilt, golden, lit, plain, rod, thin, twin } from './parts.ts';

const eyes = (x: number, y: number, colour: string = gold[3]) =>
  twin(
    path(
      `M${x - 18} ${y - 8}L${x + 16} ${y + 4}Q${x + 8} ${y + 18} ${x - 6} ${y + 14}Q${x - 18} ${y + 8} ${x - 18} ${y - 8}Z`,
      colour,
    ) + dot(x + 2, y + 5, 5.5, night[0], plain),
  );
const ears = (colours: Shades, inside: string) => twin(dot(42, 44, 29, lit(colours)) + dot(43, 46, 15, inside, thin));
/** Four teeth in an open mouth. */
const mouth = (y: number) =>
  path(`M62 ${y}Q100 ${y - 12} 138 ${y}Q136 ${y + 34} 100 ${y + 36}Q64 ${y + 34} 62 ${y}Z`, lacquer[0]) +
  twin(path(`M68 ${y}L86 ${y - 3}L77 ${y + 20}ZM76 ${y + 32}L84 ${y + 14}L92 ${y + 35}Z`, silk[3], thin));

const tigerFur: Shades = [gold[0], gold[1], gold[2], gold[3]];
const tiger = () =>
  ears(tigerFur, lacquer[2]) +
  path('M20 106Q18 34 100 28Q182 34 180 106Q178 176 100 188Q22 176 20 106Z', lit(tigerFur, 0.75)) +
  twin(path('M98 116Q64 104 46 130Q48 164 98 176Z', silk[3], plain)) +
  line(
    'M80 44H120M84 58H116M100 40V74M24 96L50 102M24 120L48 120M176 96L150 102M176 120L152 120M56 48L64 62M144 48L136 62',
    night[0],
    9,
  ) +
  eyes(66, 88) +
  path('M82 110H118L100 130Z', lacquer[2]) +
  mouth(140);

const wolfFur: Shades = [stone[0], stone[1], stone[2], stone[3]];
const wolf = () =>
  twin(path('M36 96L28 4L86 50Z', lit(wolfFur)) + path('M46 72L42 32L68 54Z', lacquer[1], thin)) +
  path(
    'M100 36Q150 40 164 84L192 118L166 124L174 150L138 152L100 196L62 152L26 150L34 124L8 118L36 84Q50 40 100 36Z',
    lit(wolfFur),
  ) +
  path('M100 84L128 124L126 156L100 190L74 156L72 124Z', silk[3], plain) +
  line('M100 42V76M84 46L90 66M116 46L110 66', wolfFur[0], 7) +
  eyes(64, 92) +
  path('M82 124H118L112 144H88Z', night[0]) +
  twin(path('M84 158L96 162L88 178Z', '#ffffff', thin)) +
  line('M78 154Q100 168 122 154', night[0], 5);

const bearFur: Shades = [earth[0], mix(earth[0], earth[1], 0.6), earth[1], earth[2]];
const bear = () =>
  ears(bearFur, bearFur[0]) +
  path('M16 108Q18 36 100 32Q182 36 184 108Q180 180 100 190Q20 180 16 108Z', lit(bearFur, 0.75)) +
  line('M40 76L84 90M160 76L116 90', bearFur[0], 13) +
  eyes(66, 94) +
  oval(100, 142, 48, 42, earth[3]) +
  path('M76 108Q100 98 124 108Q122 128 100 130Q78 128 76 108Z', night[0]) +
  mouth(144);

const scales: Shades = [jade[0], jade[1], jade[2], jade[3]];
/** Horns of a stag, whiskers of a carp. */
const dragon = () =>
  twin(
    rod('M70 50Q44 36 40 4M50 30Q30 32 18 18', 10, golden) +
      path('M44 66L4 62L26 84L0 100L28 108L8 132L40 132Z', lit(lacquer)),
  ) +
  path('M100 30Q160 36 164 86Q160 120 146 132Q150 182 100 190Q50 182 54 132Q40 120 36 86Q40 36 100 30Z', lit(scales)) +
  path('M100 36L114 54L100 74L86 54Z', gilt) +
  line('M44 78L84 88M156 78L116 88', gold[3], 10) +
  eyes(68, 96) +
  path('M66 126Q72 108 100 110Q128 108 134 126Q128 142 100 142Q72 142 66 126Z', jade[3]) +
  twin(dot(84, 126, 5, jade[0], plain)) +
  mouth(146) +
  twin(line('M66 134Q28 128 22 168Q18 186 6 184', gold[2], 7));

export const beasts = { tiger, wolf, bear, dragon };
