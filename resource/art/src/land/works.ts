// What people have built in a landscape, from the city's own halls and props. Each stands round (0, 0).
import {
  at,
  type Dice,
  dot,
  down,
  earth,
  gold,
  ink,
  lacquer,
  line,
  mix,
  oval,
  path,
  type Shades,
  silk,
  stone,
  times,
  tone,
} from '../core.ts';
import { dwelling } from '../home/things.ts';
import { type Family, storeys, styleOf } from '../world/city/style.ts';
import { hall, paving, plinth, rampart, stairs } from '../world/hall.ts';
import { block, edge, face, put, type Spot } from '../world/iso.ts';
import { wheel } from '../world/machines.ts';
import { banner, beam, lantern } from '../world/props.ts';
import { roof } from '../world/roof.ts';

const rim = `stroke="${ink}" stroke-width="1" stroke-linejoin="round"`;
export const masonry = mix(stone[3], silk[1], 0.4);

export const house = (chance: Dice, thatch = false) => dwelling([0, 0], chance, thatch).draw();

export const pagoda = (floors: number, family: Family = 'war') =>
  plinth(-4, -4, 8, 8, 0.7) +
  stairs(-1.2, 4, 2.4, 0.7) +
  storeys(
    [0, 0, 0.7],
    times(floors, (i) => [5.6 - i * 0.8, 5.6 - i * 0.8, i ? 2 : 3] as const),
    styleOf(family, 3),
    { over: 1 },
  );

export const pavilion = (family: Family = 'learning') =>
  plinth(-2.6, -2.6, 5.2, 5.2, 0.5) +
  hall({ ...styleOf(family, 3), x: -1.8, y: -1.8, w: 3.6, d: 3.6, z: 0.5, h: 3.2, rise: 2.4, over: 1, open: true });

/** A general's tent: square, with a coloured roof and a scalloped valance. */
export function marquee(cloth: Shades): string {
  const [half, eave, ridge] = [2.6, 2.6, 5.4];
  const over = half + 0.4;
  const slope = (from: Spot, to: Spot, dim: number) =>
    times(5, (i) => {
      const along = (share: number, z: number): Spot => [
        from[0] + (to[0] - from[0]) * share,
        from[1] + (to[1] - from[1]) * share,
        z,
      ];
      const colour = tone(i % 2 ? silk[3] : cloth[2], dim);
      const valance = [
        along(i / 5, eave),
        along((i + 1) / 5, eave),
        along((i + 1) / 5, eave - 0.5),
        along((i + 0.5) / 5, eave - 0.8),
        along(i / 5, eave - 0.5),
      ];
      return (
        face([along(i / 5, eave), along((i + 1) / 5, eave), [0, 0, ridge]], colour) +
        face(valance, tone(cloth[1], dim), rim)
      );
    }).join('');
  return (
    block(-half, -half, 0, half * 2, half * 2, eave, silk[2]) +
    face(
      [
        [-1.1, half, 0],
        [0, half, 2.3],
        [1.1, half, 0],
      ],
      tone(earth[0], -0.5),
      rim,
    ) +
    face(
      [
        [-over, over, eave],
        [-over, -over, eave],
        [over, -over, eave],
        [0, 0, ridge],
      ],
      cloth[1],
    ) +
    slope([-over, over], [over, over], 0) +
    slope([over, over], [over, -over], -0.3) +
    put(0, 0, dot(0, -2, 2.4, gold[2], rim), 1, ridge)
  );
}

/** A timber tower for a sentry. */
export function lookout(cloth: Shades): string {
  const legs = [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ];
  const braces = (low: number) =>
    beam([-1.4, 1.4, low], [1.2, 1.2, low + 2.6], 1.2) +
    beam([1.4, 1.4, low], [-1.2, 1.2, low + 2.6], 1.2) +
    beam([1.4, 1.4, low], [1.2, -1.2, low + 2.6], 1.2);
  return (
    legs.map(([x, y]) => beam([x * 1.5, y * 1.5, 0], [x * 1.1, y * 1.1, 9.4], 2.2)).join('') +
    braces(0.4) +
    braces(3.2) +
    block(-1.7, -1.7, 6, 3.4, 3.4, 1.2, earth[2]) +
    face(
      [
        [-0.8, 1.75, 7.2],
        [0.8, 1.75, 7.2],
        [0.8, 1.75, 5],
        [0, 1.75, 5.5],
        [-0.8, 1.75, 5],
      ],
      cloth[2],
      rim,
    ) +
    roof({ x: -1.4, y: -1.4, w: 2.8, d: 2.8 }, 9.2, { ...styleOf('land', 1), rise: 1.8, over: 0.8 })
  );
}

/** Crossed stakes against horses, along x. */
export function barricade(length: number): string {
  const stake = (way: number) =>
    path(
      `M${-8 * way} 1l2.6 0L${8 * way + 1.4} -15L${10 * way} -22L${8 * way - 1.4} -15Z`,
      earth[way > 0 ? 2 : 1],
      rim,
    );
  const stakes = (way: number) => times(length, (i) => put((i - length / 2) * 1.3, 0, stake(way))).join('');
  return stakes(-1) + beam([-length * 0.65 - 0.6, 0, 0.9], [length * 0.65 - 0.6, 0, 0.9], 2.6) + stakes(1);
}

/** A wall along x with a gate in its middle and a hall over the gate. */
export function gatehouse(cloth: Shades, wing: number, floors = 1, family: Family = 'guard'): string {
  const arch = (half: number, high: number): Spot[] => [
    [-half, 2.6, 0],
    ...times(
      9,
      (i): Spot => [-Math.cos((i * Math.PI) / 8) * half, 2.6, high - 1.4 + Math.sin((i * Math.PI) / 8) * 1.4],
    ),
    [half, 2.6, 0],
  ];
  const studs = times(12, (i) =>
    put(-1.2 + (i % 4) * 0.8, 2.6, dot(0, 0, 0.9, gold[3]), 1, 0.7 + Math.floor(i / 4) * 0.8),
  );
  const halls = times(floors, (i) => [8 - i * 2.6, 3.6 - i * 0.6, 2.6 - i * 0.4] as const);
  const tower = (x: number) => rampart(x - 1.8, -1.8, 3.6, 3.6, 5.2, paving) + banner(x, 0, cloth, 5.2, 34);
  return (
    tower(-wing - 5) +
    rampart(-wing - 3.2, -1.2, wing - 1.8, 2.4, 4, masonry) +
    rampart(-5, -2.6, 10, 5.2, 5.4, paving) +
    face(arch(2.2, 4.3), tone(paving, 0.4), rim) +
    face(arch(1.7, 3.8), down(lacquer[0], lacquer[1], lacquer[2]), rim) +
    edge(
      [
        [0, 2.6, 0],
        [0, 2.6, 3.8],
      ],
      ink,
      1,
    ) +
    studs.join('') +
    [-3.6, 3.6]
      .map(
        (x) =>
          face(
            [
              [x - 0.6, 2.65, 5],
              [x + 0.6, 2.65, 5],
              [x + 0.6, 2.65, 1.8],
              [x, 2.65, 2.3],
              [x - 0.6, 2.65, 1.8],
            ],
            cloth[2],
            rim,
          ) + put(x, 2.65, dot(0, 0, 2.2, gold[3]), 1, 3.9),
      )
      .join('') +
    storeys([0, -0.2, 5.8], halls, styleOf(family, 3), { over: 1 }) +
    rampart(5, -1.2, wing - 1.8, 2.4, 4, masonry) +
    tower(wing + 5)
  );
}

/** An arched bridge along y, with red rails. */
export function bridge(half: number): string {
  const deck = (x: number, lift = 0): Spot[] =>
    times(11, (i) => [x, (i / 5 - 1) * half, Math.sin((i * Math.PI) / 10) * 1.7 + lift]);
  const rail = (x: number) =>
    deck(x)
      .map(([a, b, z = 0], i) =>
        i % 2
          ? ''
          : edge(
              [
                [a, b, z],
                [a, b, z + 1.4],
              ],
              lacquer[1],
              2.2,
            ) + put(a, b, dot(0, 0, 1.6, gold[3]), 1, z + 1.5),
      )
      .join('') + edge(deck(x, 1), lacquer[2], 2);
  const span = times(9, (i): Spot => [1.8, (1 - i / 4) * half * 0.6, Math.sin((i * Math.PI) / 8) * 1.5 - 0.7]);
  return (
    face([...deck(1.8), [1.8, half, -0.7], ...span, [1.8, -half, -0.7]], tone(masonry, -0.32)) +
    face([...deck(-1.8), ...deck(1.8).reverse()], masonry) +
    deck(-1.8)
      .map(([x, y, z]) =>
        edge(
          [
            [x, y, z],
            [-x, y, z],
          ],
          tone(masonry, -0.25),
          0.8,
        ),
      )
      .join('') +
    rail(-1.7) +
    rail(1.7)
  );
}

export const lampPost = () =>
  beam([0, 0, 0], [0, 0, 4], 1.8) + beam([0, 0, 3.9], [0.6, -0.6, 3.9], 1.2) + lantern(0.6, -0.6, 2.8, 0.8);

export const haystack = () =>
  path('M-11 0Q-12 -14 0 -21Q12 -14 11 0Q0 5 -11 0Z', gold[2]) +
  path('M0 -21Q12 -14 11 0Q6 3 2 2.5Q6 -10 0 -21Z', gold[1]) +
  line('M-6 -12l-1 5M-2 -15v5M-3 -5v4M0 -21v-4', gold[0], 1);

/** What a fight leaves on the ground. */
export function litter(_: unknown, chance: Dice): string {
  const arrow = (x: number) =>
    at(x, x / 3, line('M0 0L4 -11', silk[0], 0.8) + path('M3 -9l-.6 -3l2 -2l1.4 2.6Z', silk[3]));
  const shield =
    oval(0, -1, 6, 3.4, lacquer[1]) + oval(0, -1.8, 5.4, 2.8, lacquer[2]) + oval(0, -2.2, 1.8, 1.1, gold[3]);
  const spear = line('M-11 2L8 -4', earth[1], 1.1) + path('M7 -5.4L14 -6L8.4 -2.4Z', stone[3]);
  return chance.pick([
    arrow(0) + arrow(6),
    arrow(0),
    arrow(-5) + arrow(0) + arrow(7),
    shield + arrow(2),
    spear,
    at(0, 0, wheel(0, -2, 6), [1, 0.55]),
  ]);
}
