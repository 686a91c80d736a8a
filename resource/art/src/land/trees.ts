// Trees that bear a close look. Each stands on (0, 0) and is about as high as a dwelling is wide.
import { at, type Dice, dot, earth, leaf, line, mix, path, type Shades, silk, times, tone } from '../core.ts';
import type { Climate } from './climates.ts';

/** An oval with a scalloped edge. */
export function scalloped(x: number, y: number, wide: number, high: number, lobes: number, chance: Dice): string {
  const start = chance.next();
  const points = times(lobes, (i) => {
    const turn = ((i + start + chance.range(-0.2, 0.2)) * Math.PI * 2) / lobes;
    return [x + Math.cos(turn) * wide, y + Math.sin(turn) * high];
  });
  const arcs = points.map(([a, b], i) => {
    const [c, d] = points[(i + 1) % lobes];
    const radius = (Math.hypot(c - a, d - b) * 0.6).toFixed(1);
    return `A${radius} ${radius} 0 0 1 ${c.toFixed(1)} ${d.toFixed(1)}`;
  });
  return `M${points[0].map((value) => value.toFixed(1)).join(' ')}${arcs.join('')}Z`;
}

/** A mass of leaves, lit from the upper left. */
function foliage(x: number, y: number, wide: number, high: number, shades: Shades, chance: Dice, top = shades): string {
  const layer = (shift: number, share: number, lobes: number, colour: string) =>
    path(scalloped(x - wide * shift * 0.7, y - high * shift, wide * share, high * share, lobes, chance), colour);
  return (
    layer(0, 1, 10, mix(shades[0], shades[1], 0.35)) +
    layer(0.16, 0.84, 9, shades[1]) +
    layer(0.34, 0.6, 8, top[2]) +
    layer(0.56, 0.26, 6, mix(top[2], top[3], 0.7))
  );
}

const bark = earth[0];
const trunk = (d: string, width: number) => line(d, bark, width) + at(-width * 0.2, 0, line(d, earth[1], width * 0.3));

export function broadleaf({ crowns }: Climate, chance: Dice): string {
  const shades = chance.pick(crowns);
  const lean = chance.range(-3, 3);
  const masses = [
    [lean, -35, 11],
    [lean + 10, -25, 9.5],
    [lean - 10, -24, 9.5],
    [lean + 1, -22, 8],
  ].map(([x, y, size]) => foliage(x, y + chance.range(-2, 2), size, size * 0.8, shades, chance));
  return (
    path('M-5 1Q-2 -2 -2 -8H2Q2 -2 5 1Z', bark) + trunk('M0 -2Q-1 -10 -6 -20M0 -8Q3 -13 7 -20', 3.2) + masses.join('')
  );
}

/** The pine of the home city with its flat pads. */
export function pine({ needles, cap, snowy }: Climate, chance: Dice): string {
  const way = chance.pick([-1, 1]);
  const pads = [
    [-10 * way, -19, 10],
    [10 * way, -26, 11],
    [-5 * way, -33, 10],
    [2 * way, -41, 8.5],
  ].map(([x, y, wide]) =>
    foliage(x, y, wide + chance.range(-1, 1), wide * 0.42, needles, chance, snowy ? cap : needles),
  );
  const stem = `M0 0Q${-5 * way} -10 ${way} -19T0 -38M${-way} -14L${-9 * way} -18M${2 * way} -22L${9 * way} -25`;
  return trunk(stem, 3.4) + pads.join('');
}

export function fir({ needles, cap, snowy }: Climate, chance: Dice): string {
  const tall = chance.range(0.9, 1.15);
  const light = snowy ? cap[3] : needles[2];
  const tier = (i: number) => {
    const [w, y] = [15 - i * 3.2, -6 - i * 9.5 * tall];
    const hem = `l${-w / 2} -1l${-w / 4} 3.5l${-w / 4} -2l${-w / 3} 2.5l${-w / 4} -3.5`;
    return (
      path(
        `M0 ${y - 17}Q${w * 0.4} ${y - 6} ${w} ${y}${hem}L${-w} ${y}Q${-w * 0.4} ${y - 6} 0 ${y - 17}Z`,
        needles[0],
      ) +
      path(
        `M0 ${y - 17}Q${w * 0.3} ${y - 8} ${w * 0.6} ${y - 4}L0 ${y - 1}L${-w} ${y - 1}Q${-w * 0.4} ${y - 6} 0 ${y - 17}Z`,
        needles[1],
      ) +
      path(
        `M0 ${y - 17}L${w * 0.3} ${y - 8}l${-w * 0.4} 3.5l${-w * 0.2} -1.5L${-w * 0.85} ${y - 2}Q${-w * 0.4} ${y - 6} 0 ${y - 17}Z`,
        light,
      )
    );
  };
  return trunk('M0 0V-9', 3.4) + times(4, tier).join('');
}

export function willow({ crowns: [shades] }: Climate, chance: Dice): string {
  const strands = (count: number, reach: number, colour: string) => {
    const strand = (i: number) => {
      const x = ((i / (count - 1)) * 2 - 1) * reach;
      return `M${(x * 0.25).toFixed(1)} -39Q${(x * 1.1).toFixed(1)} -43 ${x.toFixed(1)} ${chance.range(-21, -8).toFixed(1)}`;
    };
    return line(times(count, strand).join(''), colour, 2.3);
  };
  return (
    strands(12, 20, shades[0]) +
    trunk('M0 0Q4 -12 0 -22T0 -36', 4.4) +
    strands(10, 18, shades[1]) +
    foliage(0, -37, 12, 6, shades, chance) +
    strands(8, 16, shades[2]) +
    at(-4, 0, strands(4, 9, shades[3]))
  );
}

export function bamboo({ turf: grass, snowy }: Climate, chance: Dice): string {
  const turf = snowy ? ([leaf[0], leaf[1], grass[3], leaf[2]] as const) : leaf;
  const cane = (i: number) => {
    const [foot, tall] = [(i - 2) * 3.6, chance.range(36, 54)];
    const lean = foot * 0.9 + chance.range(-2, 2);
    const stem = `M${foot} ${i % 2}l${lean.toFixed(1)} ${-tall.toFixed()}`;
    const sprays = times(4, (n) => {
      const share = 1 - n * 0.15;
      const blades = 'M0 0q5 -4 11 -1q-5 3 -11 1q6 1 8 6q-6 -1 -8 -6q2 -6 7 -7q-1 5 -7 7Z';
      return at(foot + lean * share, -tall * share, path(blades, turf[1 + ((n + i) % 3)]), [
        (n + i) % 2 ? 0.8 : -0.8,
        0.8,
      ]);
    });
    return line(stem, turf[0], 2.2) + line(stem, turf[3], 1.3, 'stroke-dasharray="5 2.4"') + sprays.join('');
  };
  return times(5, cane).join('');
}

export const deadTree = (_: Climate, chance: Dice) =>
  at(
    0,
    0,
    trunk('M0 0Q3 -12 -1 -22L-9 -33', 4) + trunk('M1 -14L10 -24L11 -34M10 -24L17 -27M-1 -22L2 -38M-5 -28L-14 -28', 2),
    [chance.pick([-1, 1]), 1],
  );

export function shrub({ crowns, flowers, cap, snowy }: Climate, chance: Dice): string {
  const shades = snowy ? cap : crowns[3 % crowns.length];
  const colour = chance.pick(flowers);
  const blooms = times(chance.pick([0, 0, 6]), () => dot(chance.range(-10, 10), chance.range(-11, -2), 1.2, colour));
  return foliage(-3, -7, 8, 5.6, shades, chance) + foliage(5, -4, 6.4, 4.2, shades, chance) + blooms.join('');
}

export function reeds({ turf }: Climate, chance: Dice): string {
  const stalk = (i: number) => {
    const [x, y] = [(i - 3) * 3 + chance.range(-1, 1), -chance.range(11, 21)].map((value) => +value.toFixed(1));
    const blade = path(
      `M${i - 4} 0Q${x * 0.4} ${y * 0.7} ${x} ${y}Q${x * 0.5 + 1.4} ${y * 0.5} ${i - 2} 0Z`,
      turf[1 + (i % 3)],
    );
    return blade + (i % 3 === 1 ? line(`M${x} ${y}l${x * 0.12} -3.4`, tone(silk[0], -0.3), 2) : '');
  };
  return times(7, stalk).join('');
}

export type Plant = (climate: Climate, chance: Dice) => string;
