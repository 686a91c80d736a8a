// What the large figures rise out of, so that their picture ends nowhere: rocks in the north, clouds in the west,
// waves in the south, and grass for whoever has no realm.
import {
  at,
  both,
  cel,
  dice,
  dot,
  down,
  gold,
  lake,
  leaf,
  line,
  mix,
  path,
  silk,
  stone,
  times,
  tone,
  violet,
} from '../../core.ts';
import type { Ground } from '../traits.ts';

const foot = (light: string) =>
  path('M-66 506Q-30 494 0 496H240Q270 494 306 506Q260 524 120 524Q-20 524 -66 506Z', light, 'stroke-width="2"');
/** x, y and size of the heaps, from the back to the front. */
const heaps = [
  [-8, 488, 24],
  [244, 490, 24],
  [30, 478, 31],
  [206, 480, 30],
  [76, 490, 30],
  [164, 492, 29],
  [120, 498, 27],
] as const;
const heaped = (drawing: string) =>
  heaps.map(([x, y, size]) => at(x, y, drawing, [(x < 120 ? size : -size) / 30, size / 34])).join('');

const curl = (colour: string) => line('M-17 6Q-18 -14 2 -15Q17 -12 14 2Q9 12 0 7Q-5 0 3 -3', colour, 2.4);
const clouds = () =>
  foot(gold[3]) + heaped(dot(0, 0, 30, down(silk[3], silk[3], gold[3]), 'stroke-width="2"') + curl(gold[2]));

/** Waves that break outwards, with foam on their crests. */
const waves = () => {
  const water = cel([lake[2], lake[1]], 0.6);
  const wave =
    path('M40 32Q44 -2 18 -24Q-6 -40 -30 -26Q-42 -16 -38 -2Q-28 -12 -18 -6Q-34 8 -38 32Z', water, 'stroke-width="2"') +
    path(
      'M22 -21Q-4 -44 -31 -29Q-46 -18 -40 3Q-34 2 -33 -5Q-27 1 -21 -4Q-15 3 -10 -5Q-14 -11 -8 -14Q0 -11 4 -16Q12 -12 22 -21Z',
      '#f4fbfd',
      'stroke-width="1.8"',
    ) +
    line('M28 26Q30 2 10 -6M16 28Q16 12 0 6M2 28Q0 20 -10 18', lake[3], 2.4);
  return (
    foot(lake[1]) +
    heaped(wave) +
    line('M-44 508Q-22 500 2 508M238 508Q262 500 284 508M96 516Q120 508 144 516', lake[3], 2.4)
  );
};

const rocks = () => {
  const face = [mix(stone[3], violet[3], 0.3), mix(stone[2], violet[2], 0.3), mix(stone[1], violet[1], 0.4)];
  const rock =
    path('M-36 26L-33 -6L-20 -24L-4 -34L12 -30L28 -14L36 6V26Z', face[1], 'stroke-width="2"') +
    path('M-20 -24L-4 -34L12 -30L4 -12L-12 -8L-33 -6Z', face[0], 'stroke="none"') +
    path('M12 -30L28 -14L36 6V26H14L8 4L4 -12Z', face[2], 'stroke="none"') +
    line('M4 -12L8 4L14 26M-12 -8L-16 8', tone(face[2], -0.3), 1.8);
  const mist = (x: number, y: number, scale: number) =>
    at(
      x,
      y,
      path(
        'M-40 8Q-44 -6 -28 -8Q-22 -20 -6 -14Q8 -24 18 -10Q38 -12 40 4Q30 12 0 11Q-30 13 -40 8Z',
        silk[3],
        'stroke-width="2"',
      ) + curl(violet[3]),
      scale,
    );
  return foot(face[0]) + heaped(rock) + mist(16, 506, 0.9) + mist(222, 507, -0.86) + mist(122, 515, 0.8);
};

const grass = () => {
  const chance = dice(4);
  const blade = (x: number, y: number, tall: number) => {
    const tip = x + chance.range(-14, 14);
    return path(
      `M${x - 6} ${y}Q${x - 4} ${y - tall * 0.6} ${tip.toFixed(1)} ${(y - tall).toFixed(1)}Q${x + 5} ${y - tall * 0.5} ${x + 6} ${y}Z`,
      chance.pick([leaf[1], leaf[2], leaf[2], leaf[3]]),
      'stroke-width="1.6"',
    );
  };
  const row = (y: number, from: number, to: number, tall: number) =>
    times(Math.floor((to - from) / 8), (i) => blade(from + i * 8, y, tall * chance.range(0.7, 1.2))).join('');
  const flower = (x: number, y: number) =>
    line(`M${x} ${y}V${y + 22}`, leaf[1], 2.4) +
    both(
      dot(x - 4, y, 4.4, '#fff2dc', 'stroke-width="1.2"') + dot(x, y - 4, 4.4, '#fff2dc', 'stroke-width="1.2"'),
      x * 2,
    ) +
    dot(x, y + 1, 3, gold[2], 'stroke="none"');
  return (
    foot(leaf[1]) +
    row(500, -20, 262, 44) +
    row(508, -36, 278, 34) +
    flower(10, 482) +
    flower(90, 488) +
    flower(226, 478) +
    row(516, 16, 226, 26)
  );
};

export const grounds: Record<Ground, () => string> = { wei: rocks, shu: clouds, wu: waves, other: grass };
