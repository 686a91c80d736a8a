// Mountains and boulders. Each stands on (0, 0).
import { at, type Dice, down, line, mix, type Point, path, shape, times, tone, track } from '../core.ts';
import type { Climate } from './climates.ts';
import { pine, scalloped, shrub } from './trees.ts';

/** One tower of rock: stepped flanks, a ridge between light and shade, and green or snow towards the top. */
function horn(wide: number, high: number, climate: Climate, chance: Dice): string {
  const { rock, cap } = climate;
  const lean = chance.range(-0.16, 0.16) * wide;
  const flank = (side: number): Point[] =>
    [0.12, 0.3, 0.37, 0.56, 0.62, 0.83, 1].map((out, i) => {
      const up = [1, 0.91, 0.74, 0.64, 0.42, 0.28, 0][i];
      return [lean * up + side * wide * (out + chance.range(-0.04, 0.04)), -high * up * chance.range(0.94, 1.03)];
    });
  const [west, east] = [flank(-1), flank(1)];
  const foot: Point = [wide * 0.14, wide * 0.24];
  const ridge = times(5, (i): Point => {
    const up = 0.99 - i * 0.19;
    return [lean * up + wide * (i % 2 ? 0.15 : -0.02) * chance.range(0.6, 1.4), -high * up];
  });
  const ribs = (points: Point[], inward: number) =>
    [1, 3, 5]
      .map((i) => {
        const [x, y] = points[i];
        const fall = Math.min(high * 0.34, -y + wide * 0.08);
        return `${track([
          [x, y],
          [x + inward * wide * 0.15, y + fall * 0.3],
          [x + inward * wide * 0.07, y + fall],
          [x + inward * wide * 0.04, y + fall * 0.42],
        ])}Z`;
      })
      .join('');
  const cracks = times(high / 16, () => {
    const up = chance.range(0.1, 0.6);
    return `M${(chance.range(-0.75, 0.75) * wide * (1 - up)).toFixed(1)} ${(-high * up).toFixed(1)}l-1.5 5l1 ${(high * 0.05).toFixed(1)}`;
  });
  const whole: Point[] = [
    ...[...west].reverse(),
    ridge[0],
    ...east,
    [wide * 0.6, wide * 0.17],
    foot,
    [-wide * 0.55, wide * 0.18],
  ];
  const lit = down(mix(cap[2], cap[3], 0.35), [cap[2], 0.2], [mix(rock[3], rock[2], 0.25), 0.56], [rock[2], 1]);
  const dim = down(cap[1], [mix(cap[1], cap[0], 0.4), 0.22], [rock[1], 0.58], [mix(rock[1], rock[0], 0.3), 1]);
  return (
    shape(whole, lit, `stroke="${tone(rock[0], -0.45)}" stroke-width="1.3" stroke-linejoin="round"`) +
    shape([...east, [wide * 0.6, wide * 0.17], foot, ...[...ridge].reverse()], dim) +
    path(ribs(west, 1), mix(rock[0], cap[0], 0.5), 'opacity=".36"') +
    path(ribs(east, -1), rock[3], 'opacity=".25"') +
    line(track(ridge), rock[3], 1.1, 'opacity=".55"') +
    line(cracks.join(''), rock[0], 1.1, 'opacity=".5"') +
    (high > 60 ? at(west[3][0] + 3, west[3][1] + 3, chance.pick([pine, shrub, shrub])(climate, chance), 0.48) : '')
  );
}

/** A mountain of several towers with scrub at its foot, about 150 wide and high. */
export function mountain(climate: Climate, chance: Dice): string {
  const way = chance.pick([-1, 1]);
  const towers = [
    [34 * way, -12, 38, 100],
    [-4 * way, -4, 50, 142],
    [-42 * way, 6, 32, 76],
    [24 * way, 14, 28, 50],
  ].map(([x, y, wide, high]) => at(x, y, horn(wide, high * chance.range(0.82, 1.14), climate, chance)));
  const scrub = times(5, (i) =>
    at((i - 2) * 29 + chance.range(-8, 8), 25 - Math.abs(i - 2) * 7, shrub(climate, chance), 0.85),
  );
  return towers.join('') + scrub.join('');
}

export function boulder({ rock, cap }: Climate, chance: Dice): string {
  const stone = (mossy: boolean) => {
    const [top, side] = [chance.range(12, 17), chance.range(-3, 3)];
    const crown: Point[] = [
      [-8, -top + 3],
      [side - 2, -top - 1],
      [7, -top + 2],
      [side + 2, -top + 7],
    ];
    return (
      shape([[-13, 0], [-12, -7], ...crown.slice(0, 3), [12, -6], [13, 0], [3, 4], [-7, 3]], rock[2]) +
      shape([crown[3], crown[2], [12, -6], [13, 0], [3, 4], [4, -3]], rock[1]) +
      shape(crown, rock[3]) +
      line('M-7 -6l2 3l-1 4', rock[1], 0.8) +
      (mossy ? path(scalloped(side - 2, -top + 2.4, 5.4, 2, 7, chance), cap[2]) : '')
    );
  };
  return stone(chance.next() > 0.4) + at(chance.pick([-12, 12]), 3, stone(false), 0.45);
}
