// Shoes, always the pair.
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
  mix,
  night,
  path,
  type Shades,
  silk,
  turned,
  violet,
} from '../../core.ts';
import { around, flame, gem, gilt, lit, pale, plain, rod, thin } from '../parts.ts';
import { leather } from './armours.ts';

const pair = (shoe: string) => at(58, 12, shoe, 0.78) + at(18, 46, shoe, 0.78);
const satin: Shades = [silk[0], silk[1], silk[3], '#ffffff'];

const strawSandals = () =>
  [
    [40, 16, 14],
    [-34, 0, -8],
  ]
    .map(([x, y, turn]) =>
      at(
        x,
        y,
        turned(
          turn,
          100,
          100,
          path(
            'M62 40Q66 4 100 4Q134 6 134 44Q136 84 126 110Q134 190 98 192Q64 190 72 112Q60 80 62 40Z',
            lit([gold[0], earth[2], silk[1], silk[2]], 0.7),
          ) +
            line(
              'M74 24H124M70 42H128M70 60H128M74 78H124M78 96H120M80 114H120M80 132H120M80 150H120M82 168H116',
              earth[1],
              4,
              'stroke-dasharray="9 5"',
            ) +
            rod('M66 88Q84 56 98 30Q112 56 130 88M74 130Q98 108 122 130', 8, earth),
        ),
      ),
    )
    .join('');

/** Shaft, foot and sole of a boot that points to the left. */
const boot = (colours: Shades, height = 30, toe = 'Q-6 158 0 128Q14 138 40 130') =>
  path(`M70 ${height}H142L136 112L146 168H20${toe}Q74 122 78 96Z`, lit(colours, 0.7));
const sole = (colour: string) => path('M12 162H148V182H22Z', colour);

/** One alone, for the place where boots go. */
export const singleBoot = () => at(28, 4, boot(leather) + sole(earth[0]));

const leatherBoots = () =>
  pair(
    boot(leather, 62) +
      sole(earth[0]) +
      path('M62 52H148L144 80H68Z', lit(earth)) +
      line('M82 100L104 108M76 114L96 124M64 126L82 138', silk[2], 6),
  );
const ridingBoots = () =>
  pair(
    boot(night, 20) +
      sole(silk[3]) +
      path('M62 8H148L142 42H70Z', lit(lacquer)) +
      rod('M76 104L138 116M64 128L98 164', 9, earth) +
      path('M100 100h18v20h-18Z', gilt),
  );
const curl = 'Q-16 150 -12 108Q-8 92 10 98Q20 108 10 116Q20 136 42 130';
const cloud = (x: number, y: number, colour: string) =>
  line(`M${x} ${y}h-26q-14 -2 -10 -14q8 -10 18 0q0 -18 18 -16q16 4 8 18q-10 6 -12 -4`, colour, 6);
const cloudBoots = () =>
  pair(
    boot(satin, 30, curl) +
      sole(lake[2]) +
      path('M62 20H148L144 48H68Z', lit(lake)) +
      cloud(126, 94, lake[2]) +
      cloud(84, 154, lake[2]),
  );

const feathers = path(
  'M118 92Q132 46 190 22Q192 44 178 54Q192 58 176 74Q186 82 166 92Q170 104 136 112Z',
  pale([silk[0], silk[1], mix(lake[3], '#ffffff', 0.75), '#ffffff']),
);
const swiftWindBoots = () =>
  pair(
    boot(lake, 26, curl) +
      sole(silk[3]) +
      path('M62 14H148L144 42H68Z', lit(lacquer)) +
      line('M68 42H144', gold[3], 6) +
      line('M30 150q24 -16 46 -6', gold[3], 6) +
      at(-8, 10, feathers) +
      gem(118, 112, 9, lacquer),
  );

/** Iron on the shin and the foot. */
const thousandMileBoots = () =>
  pair(
    boot(night, 26, curl) +
      sole(lacquer[2]) +
      path('M66 46L106 34L140 46L134 96L104 116L80 98Z', gilt) +
      path('M8 136Q52 138 78 116L96 140L84 162H22Z', gilt) +
      line('M34 138L42 160M58 132L68 160', gold[0], 4) +
      path('M58 4L76 20L92 2L106 20L122 2L134 20L152 4L146 46H68Z', lit(lacquer)) +
      gem(106, 72, 12, jade),
  );

const sunChasingBoots = () =>
  pair(
    at(140, 168, group('transform="rotate(40)"', flame(0, 0, 2.6))) +
      boot(satin, 26, curl) +
      sole(violet[1]) +
      path('M62 8H150L144 42H68Z', lit(violet)) +
      line('M68 42H144', gold[3], 7) +
      path('M-6 134Q44 142 74 116L88 138L72 162H18Z', gilt) +
      around(8, 108, 84, () => path('M100 60L108 40L116 60Z', lacquer[2], thin)) +
      dot(108, 84, 20, gilt) +
      dot(108, 84, 10, lacquer[2], plain),
  );

export const boots = [
  strawSandals,
  leatherBoots,
  ridingBoots,
  cloudBoots,
  swiftWindBoots,
  thousandMileBoots,
  sunChasingBoots,
];
