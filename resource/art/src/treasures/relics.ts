// The artifacts that heroes carry.
import {
  at,
  dot,
  earth,
  glow,
  gold,
  ink,
  jade,
  lacquer,
  lake,
  leaf,
  line,
  night,
  oval,
  path,
  type Shades,
  silk,
  times,
  turned,
  violet,
} from '../core.ts';
import { handScroll } from './bindings.ts';
import {
  around,
  bell,
  flame,
  fret,
  gem,
  gilt,
  golden,
  iron,
  lit,
  pale,
  plain,
  rod,
  shine,
  studs,
  tassel,
  thin,
  twin,
  verdigris,
} from './parts.ts';

const pink = [lacquer[1], '#ec86a0', '#ffb6c4', '#ffe4ea'] as const;
const blossom = (x: number, y: number, scale = 1) =>
  at(x, y, around(5, 0, 0, () => dot(0, -7, 5.6, pink[2], thin)) + dot(0, 0, 3.4, gold[3], plain), scale);
const jingle = (x: number, y: number, radius: number) =>
  dot(x, y, radius, lit(golden)) +
  line(`M${x - radius} ${y - 2}h${radius * 2}`, gold[0], 2) +
  line(`M${x} ${y + radius * 0.4}v${radius * 0.55}`, ink, 4) +
  dot(x, y + radius * 0.35, 4, ink) +
  shine(`M${x - radius * 0.6} ${y - radius * 0.4}q3 -7 10 -8`);

/** A seal with a crouching beast on it. */
export const seal = (colours: Shades, beast = colours) =>
  path('M40 112L62 92H166L146 112Z', colours[3]) +
  path('M146 112L166 92V156L146 180Z', colours[1]) +
  path('M40 112H146V180H40Z', colours[2]) +
  fret(50, 130, 4, colours[0], 19) +
  path('M40 168H146V180H40Z', lacquer[2]) +
  path('M124 180V156L146 150V180Z', gilt) +
  path('M138 88Q176 76 162 40Q158 54 148 48Q152 66 134 72Z', pale(beast)) +
  path('M62 104L70 70Q110 52 134 68Q150 80 148 104H122L120 92H100L96 104Z', lit(beast)) +
  line('M124 100q-8 -18 8 -20M74 104v-6M84 104v-6', beast[0], 2) +
  around(10, 80, 48, () => dot(80, 20, 10, beast[1], 'stroke-width="2"')) +
  dot(80, 48, 27, pale(beast, 0.75)) +
  line('M62 36l13 5M98 36l-13 5', ink, 3.4) +
  dot(70, 45, 3, ink, plain) +
  dot(90, 45, 3, ink, plain) +
  path('M74 50H86L80 57Z', ink, plain) +
  path('M66 59Q80 55 94 59Q90 72 80 71Q70 72 66 59Z', lacquer[0], thin) +
  path('M70 58l3 7l3 -7M84 58l3 7l3 -7', silk[3], plain);

export const relics = {
  drum: () =>
    twin(rod('M46 188L76 130', 8, night)) +
    rod('M52 176H148', 6, night) +
    path('M34 62Q14 108 36 144Q100 176 164 144Q186 108 166 62Z', lit(lacquer)) +
    oval(100, 62, 66, 28, pale(silk)) +
    oval(100, 62, 26, 11, 'none', `stroke="${lacquer[2]}" stroke-width="4"`) +
    times(
      9,
      (i) =>
        dot(40 + i * 15, 99 - (i - 4) ** 2 * 1.2, 3.2, gold[3], thin) +
        dot(40 + i * 15, 149 - (i - 4) ** 2 * 0.9, 3.2, gold[3], thin),
    ).join('') +
    gem(100, 120, 6, jade) +
    rod('M91 130a10 9 0 1 0 18 0', 2.4, golden) +
    twin(rod('M36 14L86 52', 5) + dot(88, 54, 8, lacquer[2])),
  mirror: () =>
    around(8, 100, 88, () => dot(100, 34, 27, gold[2])) +
    dot(100, 88, 68, lit(golden)) +
    dot(100, 88, 56, lit(verdigris)) +
    around(8, 100, 88, () => line('M90 50q0 -12 12 -10q8 4 2 10q-5 2 -5 -3', verdigris[3], 2.6)) +
    path('M76 64H124V112H76Z', verdigris[1], `stroke="${gold[3]}"`) +
    gem(100, 88, 10, golden) +
    line('M100 100V160', lacquer[2], 4) +
    tassel(100, 156) +
    shine('M48 70Q54 46 76 36'),
  bell: () =>
    rod('M100 20V8', 9) +
    line('M100 130V166', lacquer[1], 3) +
    at(100, 14, bell(verdigris), 1.5) +
    tassel(100, 160, lacquer, 26),
  whip: () =>
    rod('M84 110Q110 20 160 26Q196 40 170 76Q140 100 126 76Q122 50 152 56Q186 80 170 130Q158 160 184 180', 6) +
    rod('M34 176L84 108', 15, lacquer) +
    line('M40 156l12 9M50 143l12 9M60 130l12 9', gold[3], 3) +
    gem(86, 106, 7, lake) +
    gem(32, 178, 7, lake) +
    tassel(78, 132, lake, 34),
  ring: () =>
    turned(
      -18,
      100,
      100,
      path('M40 66V136A60 32 0 0 0 160 136V66Z', lit(jade)) +
        oval(100, 66, 60, 32, jade[3]) +
        oval(100, 66, 42, 20, lit([jade[0], jade[1], jade[0], jade[1]])) +
        line('M42 88A60 32 0 0 0 158 88M42 130A60 32 0 0 0 158 130', gold[3], 4) +
        fret(66, 120, 4, jade[3], 15) +
        shine('M52 104V130', 5),
    ),
  flute: () =>
    tassel(146, 112, lacquer, 44) +
    line('M146 60V112', lacquer[2], 3) +
    dot(146, 94, 11, lit(jade)) +
    dot(146, 94, 3, ink) +
    turned(
      -42,
      100,
      100,
      rod('M-8 100H208', 19, leaf) +
        line('M8 90V110M44 90V110M164 90V110M194 90V110', lacquer[1], 6) +
        times(6, (i) => dot(62 + i * 16, 99, 3.8, ink, plain)).join('') +
        dot(180, 99, 4, ink, plain),
    ),
  wine: () =>
    path('M74 40H126V56Q170 66 166 112Q160 160 132 188H68Q40 160 34 112Q30 66 74 56Z', lit(lake)) +
    fret(52, 74, 7, lake[3], 12) +
    path('M66 22Q100 6 134 22L128 42L144 62L116 54L100 64L84 54L56 62L72 42Z', lit(lacquer)) +
    line('M72 42H128', gold[3], 4) +
    rod('M62 166Q92 150 100 124L132 108M94 138L126 150', 2.6, night) +
    blossom(98, 122) +
    blossom(134, 108, 0.9) +
    blossom(126, 150, 0.8) +
    blossom(68, 152, 0.7) +
    shine('M46 100Q44 120 52 138'),
  oath: () =>
    rod('M100 130V180', 8, golden) +
    twin(path('M70 122Q66 160 44 190Q76 172 90 132Z', gold[2])) +
    rod('M134 80Q170 84 160 108Q152 122 132 118', 6, golden) +
    rod('M84 50V26M112 50V26', 4, golden) +
    dot(84, 22, 7, gilt) +
    dot(112, 22, 7, gilt) +
    path('M10 36Q60 56 100 50Q150 50 188 30Q160 62 134 72V118Q100 152 66 118V74Q30 66 10 36Z', lit(golden)) +
    line('M68 86H132M68 112H132', gold[0], 2) +
    fret(72, 92, 4, gold[4], 13) +
    blossom(160, 160, 1.5) +
    blossom(30, 120, 1.1),
  tally: () =>
    rod('M160 96Q194 90 182 58Q172 46 164 60', 9, golden) +
    path(
      'M14 84Q16 62 38 58L44 42L58 56Q72 62 80 74Q120 84 146 74Q174 78 174 112L182 146H138L142 132L130 122H88L76 146H28L34 134L52 128L50 112L20 108L34 98Z',
      lit(night, 0.75),
    ) +
    line(
      'M76 82q8 14 0 28M94 86q8 12 0 26M112 86q8 12 0 26M130 84q8 12 0 26M150 88q14 12 6 32M44 66l8 8M56 66l4 12M40 140H72M146 140H174',
      gold[3],
      4,
    ) +
    dot(34, 78, 5, gold[3], thin) +
    path('M22 96l4 8l4 -7Z', silk[3], plain) +
    line('M108 122V150', lacquer[2], 3) +
    tassel(108, 148),
  bells: () =>
    rod('M100 30L50 96M100 30L150 96M100 30V124', 4, lacquer) +
    twin(rod('M100 32Q60 0 56 26Q62 46 100 32', 6, lacquer)) +
    gem(100, 32, 7, lake) +
    jingle(48, 112, 32) +
    jingle(152, 112, 32) +
    jingle(100, 152, 36),
  saddle: () =>
    path('M36 80H164L172 150Q100 172 28 150Z', lit(lacquer)) +
    line('M36 143Q100 162 164 143', gold[3], 5) +
    tassel(30, 150, golden, 22) +
    tassel(170, 150, golden, 22) +
    path('M22 34Q44 26 54 56Q100 82 142 56Q152 22 180 28Q182 84 152 104Q100 126 48 104Q22 84 22 34Z', lit(night)) +
    line('M28 40Q40 36 48 62Q100 92 148 62Q156 32 174 34', gold[2], 5) +
    studs(64, 102, 7, 12) +
    rod('M100 114V156', 8) +
    rod('M100 154Q78 164 80 186H120Q122 164 100 154', 5, golden),
  gate: () =>
    turned(
      24,
      100,
      100,
      rod('M100 70V204', 9, lacquer) +
        rod('M62 66H138M62 92H138', 5, golden) +
        twin(path('M36 30Q104 78 36 126Q60 78 36 30Z', iron[3])) +
        path('M100 -8L114 36L100 62L86 36Z', pale(iron, 0.48)) +
        rod('M100 60V104', 10, golden) +
        tassel(100, 108, lacquer, 34),
    ) +
    rod('M22 150L112 70', 2.6) +
    path('M20 152l2 -18l12 -8l-2 14l14 -2l-10 12Z', lacquer[2], thin),
  straw: () =>
    rod('M104 130V14', 5) +
    path('M108 20Q150 14 164 28Q176 70 168 104H108Z', lit(silk)) +
    line('M110 42H168M110 62H170M110 82H170', silk[0], 2) +
    [46, 80, 114, 146]
      .map(
        (x, i) =>
          path(`M${x - 16} 140L${x - 9} 100H${x + 9}L${x + 16} 140Z`, lit(golden)) +
          dot(x, 90, 11, gold[3]) +
          line(`M${x - 11} 116h22`, lacquer[2], 3) +
          [-52, -24]
            .map((turn) =>
              turned(
                turn + i * 6,
                x,
                108,
                rod(`M${x} 104v-42`, 1.6, night) + path(`M${x} 72l-5 -5v-12l5 5l5 -5v12Z`, lacquer[2], thin),
              ),
            )
            .join(''),
      )
      .join('') +
    path('M6 116L30 134H166L194 112Q188 160 156 170H46Q14 160 6 116Z', lit(earth)) +
    line('M26 148H174', lacquer[2], 5) +
    path('M14 172q11 -12 22 0t22 0t22 0t22 0t22 0t22 0t22 0t22 0Q100 204 14 172Z', lit(lake)),
  zither: () =>
    turned(
      -34,
      100,
      100,
      tassel(12, 130, golden, 28) +
        tassel(30, 132, golden, 22) +
        path(
          'M0 72H36Q46 80 56 70L140 76Q150 84 160 77L200 80Q208 100 200 120L160 123Q150 116 140 124L56 130Q46 120 36 128H0Q-6 100 0 72Z',
          lit([lacquer[0], lacquer[0], lacquer[1], lacquer[2]], 0.8),
        ) +
        rod('M18 76V124', 5, golden) +
        line(times(7, (i) => `M18 ${82 + i * 6}L200 ${88 + i * 4}`).join(''), silk[3], 1.4) +
        studs(66, 78, 5, 17, 2),
    ) + line('M24 56q8 -18 20 -10t20 -14M136 166q8 -18 20 -10t20 -14', lake[3], 4),
  lamps: () =>
    rod(
      'M100 156Q70 130 56 150Q34 160 32 136M100 140Q130 118 144 134Q170 144 170 116M100 118Q78 96 62 108Q38 114 38 84M100 100Q120 82 134 92Q156 96 154 68M100 82Q70 84 70 54M100 168Q128 150 136 172',
      5,
      verdigris,
    ) +
    rod('M100 176Q94 100 104 44', 8, verdigris) +
    path('M62 192Q70 170 100 166Q130 170 138 192Z', lit(verdigris)) +
    gem(100, 136, 6) +
    [
      [32, 130],
      [38, 80],
      [70, 50],
      [104, 36],
      [154, 62],
      [170, 110],
      [140, 166],
    ]
      .map(
        ([x, y]) => flame(x, y, 0.9) + path(`M${x - 14} ${y - 2}h28q-4 12 -14 12t-14 -12Z`, gilt, 'stroke-width="2"'),
      )
      .join(''),
  seal: () => seal(jade, [jade[1], jade[2], jade[3], silk[3]]),
  satchel: () =>
    rod('M44 86Q40 10 100 12Q160 10 156 86', 6) +
    [-24, 0, 22]
      .map((turn) => turned(turn, 76, 90, path('M76 84Q56 56 76 30Q96 56 76 84Z', lit(leaf), 'stroke-width="2"')))
      .join('') +
    rod('M118 84L132 44', 15, silk) +
    path('M34 78H166Q184 140 166 178Q100 194 34 178Q16 140 34 78Z', lit(jade)) +
    path('M32 76H168Q166 124 100 138Q34 124 32 76Z', lit([jade[0], jade[0], jade[1], jade[2]])) +
    line('M42 86Q50 118 100 128Q150 118 158 86', gold[3], 2.4, 'stroke-dasharray="6 5"') +
    gem(100, 134, 8, golden) +
    tassel(100, 146, lacquer, 26),
  dagger: () =>
    turned(
      42,
      100,
      100,
      path('M84 124L82 30Q88 0 108 -16Q120 30 116 124Z', pale(iron, 0.5)) +
        line('M100 112L94 96L104 80L96 62L106 48L96 32L104 18', lake[1], 1.6) +
        [
          [100, 112],
          [94, 96],
          [104, 80],
          [96, 62],
          [106, 48],
          [96, 32],
          [104, 18],
        ]
          .map(([x, y], i) => dot(x, y, 4.4, [lacquer, jade, lake, violet][i % 4][2], thin))
          .join('') +
        rod('M100 138V188', 15, night) +
        line('M93 152l14 6M93 164l14 6M93 176l14 6', gold[3], 2.6) +
        path('M64 116Q100 130 136 116Q134 142 100 144Q66 142 64 116Z', gilt) +
        gem(100, 133, 5) +
        gem(100, 198, 9),
    ),
  bridle: () =>
    path('M96 22Q170 20 188 120L168 108L176 160L146 130Z', lit(night)) +
    path('M78 34L80 6L100 28Q160 50 166 188H78Q92 150 84 118L50 146Q22 150 16 122Q44 70 78 34Z', lit(lacquer, 0.7)) +
    dot(72, 68, 6, ink) +
    dot(70, 66, 1.8, silk[3], plain) +
    dot(28, 122, 3, ink) +
    rod('M36 94L62 132M50 114L104 70L100 34M104 70L92 116M70 44L102 50', 5, golden) +
    rod('M56 126Q100 176 160 140', 4, golden) +
    gem(104, 70, 7, jade) +
    gem(52, 116, 6, jade) +
    tassel(106, 156, jade, 24),
  sparrow: () =>
    at(
      14,
      4,
      turned(
        -40,
        100,
        100,
        line('M66 4V196', silk[3], 2.4) +
          rod('M58 -6Q60 18 90 34Q132 60 116 100Q132 140 90 166Q60 182 58 206', 11, verdigris) +
          rod('M119 86V114', 13, lacquer) +
          rod('M30 100H186', 3.4) +
          path('M180 90L208 100L180 110Z', pale(iron)) +
          path('M52 100L40 88H16L28 100L16 112H40Z', lacquer[2], 'stroke-width="2"'),
      ),
      0.88,
    ) +
    at(
      150,
      118,
      path('M-30 -4L-46 -22L-16 -14Q-14 -44 8 -50Q4 -30 6 -20Q18 -34 28 -20L40 -16L28 -10Q22 18 -8 14Z', lit(golden)) +
        dot(20, -19, 2, ink, plain) +
        line('M-10 -8Q0 6 12 -4M-2 14v12M8 13v13', gold[0], 2),
    ),
  peace: () =>
    handScroll(golden) +
    dot(100, 100, 30, silk[3]) +
    path('M100 70A30 30 0 0 1 100 130A15 15 0 0 1 100 100A15 15 0 0 0 100 70Z', night[1], plain) +
    dot(100, 85, 4.4, night[1], plain) +
    dot(100, 115, 4.4, silk[3], plain) +
    line('M56 70V130M144 70V130', lacquer[2], 4, 'stroke-dasharray="9 8"'),
  gates: () =>
    turned(
      22.5,
      100,
      100,
      path(
        `M${times(8, (i) => `${(100 + 96 * Math.cos((i * Math.PI) / 4)).toFixed()} ${(100 + 96 * Math.sin((i * Math.PI) / 4)).toFixed()}`).join('L')}Z`,
        lit(lacquer),
      ),
    ) +
    dot(100, 100, 80, lit(night)) +
    dot(100, 100, 80, 'none', `stroke="${gold[2]}" stroke-width="4"`) +
    around(8, 100, 100, (i) =>
      line(
        times(3, (row) => ((i >> row) & 1 ? `M86 ${32 + row * 9}h28` : `M86 ${32 + row * 9}h9m10 0h9`)).join(''),
        gold[3],
        4.4,
      ),
    ) +
    dot(100, 100, 36, gilt) +
    dot(100, 100, 27, glow(lake[3], lake[2], lake[1])) +
    path('M112 80L106 104L88 120L94 96Z', lacquer[2], thin),
} satisfies Record<string, () => string>;
