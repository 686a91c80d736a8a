// What the lord himself wears: ten pieces in six grades. With the grade come finer cloth and metal, jewels, and rays.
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
  type Picture,
  path,
  type Shades,
  silk,
  times,
  turned,
  violet,
} from '../core.ts';
import {
  around,
  fret,
  gem,
  golden,
  iconPicture,
  inkedAt,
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
} from './parts.ts';
import { seal } from './relics.ts';

interface Finery {
  grade: number;
  cloth: Shades;
  metal: Shades;
  jewel: Shades;
}
const bronze: Shades = [earth[0], mix(earth[1], lacquer[1], 0.2), mix(earth[2], lacquer[3], 0.25), earth[3]];
const yellow: Shades = [gold[1], gold[2], gold[3], gold[4]];
const fineries = [
  [earth, bronze, earth],
  [jade, iron, lake],
  [lake, iron, jade],
  [violet, golden, lake],
  [night, golden, lacquer],
  [yellow, golden, lacquer],
].map(([cloth, metal, jewel], i): Finery => ({ grade: i + 1, cloth, metal, jewel }));

/** A rivet in the lowest grade, then a jewel that grows. */
const stone = ({ grade, metal, jewel }: Finery, x: number, y: number, size = 1) =>
  grade === 1 ? dot(x, y, 7 * size, metal[2]) : gem(x, y, (5 + grade) * size, jewel);
const from = (least: number, { grade }: Finery, body: string) => (grade >= least ? body : '');

const pieces = {
  crown: (f) =>
    rod('M22 136H178', 6, f.metal) +
    path('M62 70H138L148 172Q100 188 52 172Z', lit(f.cloth)) +
    line('M82 74L78 150M100 74V150M118 74L122 150', f.metal[2], 3) +
    path('M54 148Q100 162 146 148L148 174Q100 190 52 174Z', lit(f.metal)) +
    (f.grade < 3
      ? twin(path('M58 96Q20 70 6 96Q20 120 56 108Z', f.cloth[1])) +
        path('M62 80L70 30Q100 14 130 30L138 80Q100 66 62 80Z', pale(f.cloth)) +
        line('M86 26V72M114 26V72', f.metal[1], 4)
      : twin(
          times(
            f.grade > 4 ? 3 : 2,
            (i) =>
              line(`M${18 + i * 14} 56v60`, f.metal[2], 2) +
              times(4, (n) => dot(18 + i * 14, 72 + n * 14, 5, n % 2 ? f.jewel[2] : silk[3], thin)).join(''),
          ).join(''),
        ) +
        path('M8 54L34 26H166L192 54V66H8Z', lit(night)) +
        line('M12 60H188', f.metal[3], 5)) +
    stone(f, 100, 126, 1.2),
  robe: (f) =>
    twin(path('M76 22L10 52L6 128Q34 140 58 112Z', f.cloth[1]) + rod('M12 54L8 126', 6, f.metal)) +
    path('M76 20H124L142 60L136 100L156 188H44L64 100L58 60Z', lit(f.cloth)) +
    path('M82 20H118L100 52Z', silk[3], thin) +
    rod('M120 22L96 60M80 22L122 94', 7, f.metal) +
    rod('M66 102H134', 12, f.jewel) +
    from(3, f, fret(56, 168, 6, f.metal[3], 12.6)) +
    from(4, f, rod('M100 112V156', 14, f.metal)) +
    from(5, f, twin(dot(36, 90, 12, f.metal[3], thin) + dot(36, 90, 5, f.jewel[2], plain))) +
    stone(f, 100, 102, 0.9),
  sword: (f) =>
    from(3, f, tassel(40, 160, f.cloth, 28)) +
    turned(
      44,
      100,
      100,
      path('M87 128V4L100 -22L113 4V128Z', pale(f.grade > 4 ? yellow : iron, 0.48)) +
        from(3, f, line('M100 116V20', f.cloth[2], 4)) +
        rod('M100 140V190', 14, f.cloth) +
        line('M94 156l12 5M94 168l12 5M94 180l12 5', f.metal[3], 2.6) +
        path(
          `M${76 - f.grade * 4} ${128 - f.grade * 3}Q100 130 ${124 + f.grade * 4} ${128 - f.grade * 3}Q130 146 100 148Q70 146 ${76 - f.grade * 4} ${128 - f.grade * 3}Z`,
          lit(f.metal),
        ) +
        stone(f, 100, 136, 0.7) +
        dot(100, 200, 11, lit(f.metal)),
    ),
  belt: (f) =>
    oval(100, 70, 88, 28, f.cloth[0]) +
    from(3, f, path('M80 120H120L128 176L100 194L72 176Z', lit(f.cloth)) + fret(86, 152, 2, f.metal[3], 13)) +
    from(5, f, tassel(44, 126, f.jewel, 40) + tassel(156, 126, f.jewel, 40)) +
    path('M12 70Q100 112 188 70V112Q100 154 12 112Z', lit(f.cloth)) +
    twin(path('M22 84L40 91V113L22 106ZM48 93L66 97V120L48 116Z', f.metal[2], thin)) +
    path('M100 78L130 92V130L100 144L70 130V92Z', lit(f.metal)) +
    stone(f, 100, 111, 1.3),
  boots: (f) =>
    [
      [44, -12],
      [0, 8],
    ]
      .map(([x, y]) =>
        at(
          x,
          y,
          path('M72 30H138L132 110L140 166H26Q6 160 10 132Q24 146 44 138Q76 126 78 104Z', lit(f.cloth)) +
            path('M22 164H142V180H30Z', silk[3]) +
            path('M66 22H144L140 52L104 62L70 52Z', lit(f.metal)) +
            from(3, f, line('M48 146q20 -20 34 -6q4 12 -8 12M84 112H130', f.metal[3], 4)) +
            from(5, f, path('M130 96Q150 70 160 70Q158 100 132 116Z', pale(f.metal), thin)) +
            stone(f, 104, 44, 0.8),
        ),
      )
      .join(''),
  bracers: (f) =>
    [
      [-6, -4],
      [70, 22],
    ]
      .map(([x, y]) =>
        at(
          x,
          y,
          turned(
            20,
            60,
            90,
            path('M20 34H100L88 150Q60 166 32 150Z', lit(f.cloth)) +
              from(3, f, path('M38 66L60 58L82 66L76 128L60 140L44 128Z', lit(f.metal))) +
              oval(60, 34, 40, 14, f.cloth[0]) +
              rod('M20 34a40 14 0 1 0 80 0a40 14 0 1 0 -80 0M32 148Q60 164 88 148', 7, f.metal) +
              from(5, f, path('M94 70L122 54L92 100Z', pale(f.metal))) +
              stone(f, 60, 96),
          ),
        ),
      )
      .join(''),
  cloak: (f) =>
    path('M68 34H132Q170 90 190 176Q146 196 100 182Q54 196 10 176Q30 90 68 34Z', lit(f.cloth)) +
    path('M100 54Q122 110 130 186Q100 178 70 186Q78 110 100 54Z', f.cloth[0]) +
    line('M62 84Q46 130 42 178M138 84Q154 130 158 178', f.cloth[0], 2.4) +
    from(2, f, twin(rod('M98 58Q78 110 70 184Q40 186 14 175', 4, f.metal))) +
    twin(
      path(
        f.grade > 3
          ? 'M100 56L86 76L76 64L58 76L56 60L40 58Q52 20 76 14Q90 30 100 30Z'
          : 'M100 56Q70 60 58 44L74 18Q88 30 100 30Z',
        f.grade > 3 ? silk[3] : f.cloth[3],
      ),
    ) +
    stone(f, 100, 54),
  pendant: (f) =>
    rod('M100 60Q50 10 100 8Q150 10 100 60', 3.4, f.cloth) +
    from(3, f, tassel(56, 138, f.cloth) + tassel(144, 138, f.cloth)) +
    tassel(100, 152, f.cloth, 34) +
    from(
      4,
      f,
      around(8, 100, 102, () => dot(100, 54, 13, f.metal[2])),
    ) +
    dot(100, 102, 50, lit(f.metal)) +
    dot(100, 102, 41, pale(f.grade > 1 ? jade : earth)) +
    around(8, 100, 102, () => line('M96 76q0 -8 7 -6q4 4 -1 6', jade[1], 2)) +
    stone(f, 100, 102, 1.2),
  ring: (f) =>
    rod('M46 126a54 54 0 1 0 108 0a54 54 0 1 0 -108 0', 18, f.metal) +
    shine('M44 132Q48 160 72 174') +
    from(4, f, twin(path('M80 84Q40 90 26 50Q54 56 76 48Z', pale(f.metal)))) +
    from(3, f, studs(88, 180, 3, 12)) +
    oval(100, 62, 36, 32, lit(f.metal)) +
    (f.grade > 1 ? gem(100, 60, 16 + f.grade * 1.6, f.jewel) : fret(88, 48, 1, f.metal[0], 26)),
  seal: (f) =>
    from(3, f, tassel(176, 120, f.jewel, 44) + line('M150 70Q180 80 176 120', f.jewel[2], 3)) + seal(f.cloth, f.metal),
} satisfies Record<string, (finery: Finery) => string>;

export const regalia = (piece: keyof typeof pieces, grade: number) => pieces[piece](fineries[grade - 1]);
const rays = (grade: number) =>
  grade > 4
    ? around(grade * 4 - 8, 32, 32, () =>
        path('M32 32L29 3L32 0L35 3Z', gold[4], `opacity="${grade > 5 ? 0.75 : 0.45}"`),
      )
    : '';

export const regaliaPictures: Picture[] = (Object.keys(pieces) as (keyof typeof pieces)[]).flatMap((piece) =>
  fineries.map(({ grade }) => ({
    name: `regalia/${piece}-${grade}`,
    draw: () => iconPicture(rays(grade) + inkedAt(regalia(piece, grade), 64)),
  })),
);
