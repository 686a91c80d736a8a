// What tells the giants of the winter event apart, on the map as in battle: one for each nature.
import { at, both, cel, gold, ink, jade, lacquer, lake, night, path, type Shades, times, violet } from '../../core.ts';
import { fire } from '../../world/props.ts';

export const rim = `stroke="${ink}" stroke-width="1.6" stroke-linejoin="round"`;
const spikes = (colours: Shades) =>
  times(5, (i) =>
    at((i - 2) * 12, Math.abs(i - 2) * 5, path('M-7 0L0 -30L7 0Z', cel([colours[3], colours[2]], 0.5), rim)),
  ).join('');
export const snowGiants = {
  fire: { colours: lacquer, crown: () => fire(0, 0, 1.7) },
  water: { colours: lake, crown: () => spikes(lake) },
  wood: {
    colours: jade,
    crown: () =>
      times(3, (i) =>
        path(
          `M${-30 + i * 7} ${6 - i * 11}L0 ${-16 - i * 11}L${30 - i * 7} ${6 - i * 11}Z`,
          cel([jade[2], jade[1]]),
          rim,
        ),
      ).join(''),
  },
  light: {
    colours: [gold[0], gold[1], gold[2], gold[3]],
    crown: () => path('M-24 -32A25 25 0 1 0 24 -32A26 26 0 0 1 -24 -32Z', cel([gold[4], gold[2]]), rim),
  },
  dark: { colours: violet, crown: () => both(path('M8 4Q34 -4 30 -34Q24 -12 4 -10Z', night[1], rim), 0) },
} satisfies Record<string, { colours: Shades; crown: () => string }>;
export type SnowNature = keyof typeof snowGiants;
export const snowNatures = Object.keys(snowGiants) as SnowNature[];
