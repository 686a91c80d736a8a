// The giants of the winter event, one for each nature. Their feet stand on (0, 0).
import { at, both, cel, dot, earth, gold, ink, inked, lake, line, mix, path, type Shades, silk } from '../../core.ts';
import { rim, type SnowNature, snowGiants } from '../../people/foes/snowGiants.ts';

/** Colours of the winter sky behind it. */
export const snowSky = (nature: SnowNature): Shades => {
  const [a, b, c, d] = snowGiants[nature].colours;
  return [mix(a, lake[0], 0.4), mix(b, lake[1], 0.4), mix(c, lake[2], 0.4), mix(d, lake[3], 0.5)];
};

export function snowGiant(nature: SnowNature): string {
  const { colours, crown } = snowGiants[nature];
  const snow = cel([mix('#ffffff', colours[3], nature === 'dark' ? 0.6 : 0.12), mix(lake[3], colours[3], 0.5)]);
  return (
    both(inked('M34 -66L66 -84L74 -106M66 -84L86 -86', earth[1], 4, ink, 1.4) + dot(24, -8, 16, snow, rim), 0) +
    dot(0, -46, 44, snow, rim) +
    dot(0, -42, 15, cel([gold[3], gold[1]]), rim) +
    dot(0, -42, 10, colours[2], rim) +
    dot(0, -106, 30, snow, rim) +
    inked('M-28 -82Q0 -68 28 -82M18 -76L30 -48', colours[2], 9, ink, 1.4) +
    both(line('M6 -114L19 -120', ink, 3.4) + dot(12, -109, 4, colours[1], rim), 0) +
    path('M-13 -96Q0 -100 13 -96Q0 -82 -13 -96Z', ink) +
    both(path('M3 -98L6 -92L9 -97Z', silk[3]), 0) +
    at(0, -130, crown())
  );
}
