// Siege engines, ships and carts that bear a close look. Each stands on (0, 0).
import { at, dot, earth, gold, ink, inner, line, oval, path, type Shades, silk, stone, times, tone } from '../core.ts';
import { block, edge, face, put } from '../world/iso.ts';
import { wagon, wheel } from '../world/machines.ts';
import { banner } from '../world/props.ts';
import { roof } from '../world/roof.ts';
import { ship } from '../world/ships.ts';

const rim = `stroke="${ink}" stroke-width="0.9" stroke-linejoin="round"`;
const wheels = (y: number, ...xs: number[]) =>
  xs.map((x) => put(x, y, `<g transform="skewY(26)">${wheel(0, -4, 5.4)}</g>`)).join('');
const spar = (from: [number, number, number], to: [number, number, number], width = 2.4) =>
  edge([from, to], tone(earth[0], -0.4), width + 1) + edge([from, to], earth[2], width);

/** A stone thrower with its counterweight raised; it throws to the upper left. */
export function trebuchet(): string {
  const trestle = (y: number) =>
    spar([-2.2, y, 1], [0, y, 5.4]) + spar([2.2, y, 1], [0, y, 5.4]) + spar([-1.2, y, 3], [1.2, y, 3], 1.6);
  const shot = [
    [2, 3],
    [3.1, 2.8],
    [2.6, 3.7],
  ].map(([x, y]) => put(x, y, dot(0, -3, 3.6, stone[2], rim) + dot(-1, -4, 1.4, stone[3])));
  return (
    block(-3, -1.4, 0.5, 6, 2.8, 0.5, earth[1]) +
    trestle(-1.1) +
    block(-2.8, -0.7, 4.6, 1.6, 1.4, 1.6, stone[1]) +
    spar([-2.2, 0, 6.8], [5, 0, 2], 3) +
    put(5, 0, line('M0 0l1 7', silk[1], 1) + dot(1, 9, 3.4, stone[2], rim), 1, 2) +
    trestle(1.1) +
    put(0, 1.2, dot(0, 0, 2.2, gold[2], rim), 1, 5.4) +
    wheels(1.6, -2, 2) +
    shot.join('')
  );
}

/** A ram under a roof of hides. */
export const coveredRam = (cloth: Shades) =>
  edge(
    [
      [-5, 0, 1.8],
      [0, 0, 1.8],
    ],
    earth[0],
    6,
  ) +
  edge(
    [
      [-5.6, 0, 1.8],
      [-4.8, 0, 1.8],
    ],
    gold[2],
    7,
  ) +
  block(-3, -1.4, 0.6, 6, 2.8, 2, earth[2]) +
  times(5, (i) =>
    edge(
      [
        [i - 2, 1.4, 0.6],
        [i - 2, 1.4, 2.6],
      ],
      earth[0],
      0.7,
    ),
  ).join('') +
  face(
    [
      [3, -0.7, 0.6],
      [3, 0.7, 0.6],
      [3, 0.7, 2.1],
      [3, -0.7, 2.1],
    ],
    tone(earth[0], -0.5),
  ) +
  wheels(1.6, -2, 0, 2) +
  roof({ x: -3, y: -1.4, w: 6, d: 2.8 }, 2.6, {
    tiles: earth[1],
    trim: cloth[2],
    thatch: true,
    finial: false,
    rise: 1.5,
    over: 0.4,
  }) +
  banner(2.6, -1, cloth, 3, 26);

/** The ships of the wharf, about 110 long. They bring their own ink line. */
export const vessel = (kind: 'trade' | 'war') => at(-60, -96, inner(ship(kind)), 0.4);

/** A covered wagon behind an ox. */
export function oxCart(cloth: Shades): string {
  const hide = earth[1];
  const ox =
    line('M26 -8V1M42 -8V1', tone(hide, -0.35), 3.4) +
    path('M20 -16Q20 -24 30 -23Q38 -27 45 -22L48 -10Q34 -4 21 -8Z', hide, rim) +
    line('M23 -9V2M45 -11V2M20 -18Q16 -14 17 -8', hide, 3) +
    path('M44 -22Q52 -25 55 -18L58 -12Q54 -8 49 -11Z', tone(hide, 0.12), rim) +
    oval(56, -11.6, 2.6, 2.2, earth[3]) +
    line('M48 -22Q42 -26 46 -31M51 -22Q56 -25 54 -30', silk[3], 1.8) +
    dot(52, -17.4, 0.9, ink);
  return ox + wagon(1, cloth) + line('M12 -11L42 -18M41 -25L43 -12', earth[0], 2);
}
