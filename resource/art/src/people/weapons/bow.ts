// The bow, its middle at (0, 0), shooting to the right.
import { dot, earth, gold, ink, inked, lacquer, line, path, silk, times, turned } from '../../core.ts';
import { steel } from '../traits.ts';

const stave = 'M-46 -172Q-52 -150 -26 -128Q22 -76 0 -16V16Q22 76 -26 128Q-52 150 -46 172';
/** Where the string is tied to the upper end; the lower one is its mirror image. */
export const [notchX, notchY] = [-46, 158] as const;

/** Points to the right; its nock lies at (0, 0). */
export const arrow = (length: number) =>
  inked(`M0 0H${length - 16}`, earth[2], 3, ink, 1.6) +
  path(`M${length - 20} -9L${length + 4} 0L${length - 20} 9L${length - 14} 0Z`, steel[0]) +
  path('M2 0L-4 -9H16L24 0L16 9H-4Z', silk[3], 'stroke-width="1.8"') +
  line('M4 0H20', lacquer[2], 2);
/** pull: how far the string is drawn back from the middle of the bow, with an arrow on it. */
export const bow = (pull = -notchX) =>
  line(`M${notchX} ${-notchY}L${-pull} 0L${notchX} ${notchY}`, silk[3], 2.4) +
  inked(stave, lacquer[1], 11, ink, 2.5) +
  line(stave, gold[2], 10, 'stroke-dasharray="1.5 50"') +
  inked('M0 -18V18', earth[0], 12, ink) +
  line('M-5 -10L5 -6M-5 0L5 4M-5 10L5 14', gold[2], 2);

/** Arrows that look over an archer's shoulder, at the left of a bust. */
export const quiver = () =>
  times(4, (i) =>
    turned(
      -38 + i * 7,
      76,
      250,
      inked('M76 250V120', earth[2], 2.6, ink, 1.4) +
        path('M76 152l-9 -9v-30l9 9l9 -9v30Z', i % 2 ? lacquer[2] : silk[3], 'stroke-width="1.8"') +
        dot(76, 112, 2.4, gold[3], 'stroke="none"'),
    ),
  ).join('');
