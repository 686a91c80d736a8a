// The five altars: a round terrace between pillars, and on it what its nature gives.
import {
  at,
  type Dice,
  dot,
  down,
  glow,
  gold,
  ink,
  jade,
  lacquer,
  lake,
  line,
  night,
  oval,
  path,
  type Shades,
  silk,
  times,
  turned,
  violet,
} from '../../core.ts';
import { drum, put } from '../../world/iso.ts';
import { viewCard } from '../campaign/cards.ts';
import { amber, climates } from '../climates.ts';
import { pond, yard } from '../ground.ts';
import { inkRound } from '../landscape.ts';
import type { Site } from '../sites.ts';
import { broadleaf } from '../trees.ts';
import type { View } from '../views.ts';
import { blaze } from '../war.ts';
import { masonry } from '../works.ts';

const rim = `stroke="${ink}" stroke-width="1.2" stroke-linejoin="round"`;
const bronze = down(gold[3], gold[2], gold[0]);
const tripod = () =>
  path('M-15 -10L-19 2H-13L-8 -8ZM15 -10L19 2H13L8 -8ZM-3 -8V5H3V-8Z', gold[0], rim) +
  path('M-22 -26Q-24 -6 0 -5Q24 -6 22 -26Z', bronze, rim) +
  line('M-17 -17h5v-3h5v4h5v-4h5v4h5v-4h5v3h4', gold[0], 1.2) +
  oval(0, -26, 24, 5, gold[3], rim);
const stand = () => path('M-14 2L-5 -8V-22H5V-8L14 2Z', bronze, rim);

const spring = () => {
  const jets = [-1, 1]
    .flatMap((way) =>
      [26, 40].map((reach) => `M0 -28Q${way * reach * 0.4} ${-130 + reach} ${way * reach} ${-46 + reach}`),
    )
    .join('');
  const drops = times(9, (i) => dot((i - 4) * 9, -84 + (i - 4) ** 2 * 2.2, 2, lake[3]));
  return (
    tripod() +
    line(jets, lake[1], 7) +
    line(jets, lake[2], 5) +
    line(jets, silk[3], 1.8, 'stroke-dasharray="12 7"') +
    drops.join('')
  );
};
const sunDisc = () =>
  stand() +
  times(12, (i) => turned(i * 30, 0, -52, path(`M-6 -72L0 ${i % 2 ? -86 : -94}L6 -72Z`, gold[2], rim))).join('') +
  dot(0, -52, 23, bronze, rim) +
  dot(0, -52, 17, glow(silk[3], gold[4], gold[3]), rim);
const darkMoon = () =>
  stand() +
  dot(0, -54, 24, glow(violet[1], night[0]), `stroke="${violet[3]}" stroke-width="1.6"`) +
  path('M6 -86A33 33 0 1 0 30 -40A27 27 0 1 1 6 -86Z', down(silk[3], violet[3], violet[2]), rim);

const altar =
  (hue: Shades, offering: (chance: Dice) => string, inWater = false): Site =>
  (land, [x, y], size = 1) => {
    land.lay((inWater ? pond : yard)([x, y + 18 * size], 128 * size, land.climate));
    land.keepClear([[x, y + 18 * size]], 128 * size);
    const steps = [8, 6.2, 4.4].map(
      (radius, i) =>
        drum(0, 0, i * 0.8, radius, 0.8, masonry) +
        put(
          0,
          0,
          oval(0, 0, radius * 10, radius * 5.1, 'none', `stroke="${hue[2]}" stroke-width="1.6" stroke-dasharray="7 3"`),
          1,
          i * 0.8 + 0.8,
        ),
    );
    land.stand([x, y + 16 * size], steps.join(''), size, 0);
    const aura = oval(0, -48, 92, 78, glow([hue[3], 0, 0.85], [hue[2], 0.4, 0.4], [hue[2], 0.78, 0]));
    land.place([x, y + 17 * size], at(0, -20, aura + offering(land.chance)), size * 1.1);
    for (const [dx, dy] of [
      [-82, -6],
      [82, -6],
      [-104, 40],
      [104, 40],
    ]) {
      const pillar =
        drum(0, 0, 0, 0.8, 0.6, masonry) +
        drum(0, 0, 0.6, 0.5, 4, hue[1]) +
        drum(0, 0, 4.6, 0.75, 0.4, gold[2]) +
        dot(0, -50, 5.4, glow(silk[3], hue[3], hue[2]));
      land.stand([x + dx * size, y + dy * size], pillar, size, 8);
    }
  };

const tree = (chance: Dice) => at(0, 0, inkRound(broadleaf({ ...climates.forest, crowns: [jade] }, chance), 0.6), 2.1);
const altars: Record<string, [Shades, View]> = {
  fire: [
    lacquer,
    { subject: altar(lacquer, (chance) => tripod() + at(0, -26, blaze(chance), 1.2)), climate: 'steppe', hour: 'fire' },
  ],
  water: [lake, { subject: altar(lake, spring, true) }],
  wood: [jade, { subject: altar(jade, tree), climate: 'forest' }],
  light: [amber, { subject: altar(amber, sunDisc), climate: 'autumn', hour: 'dawn' }],
  dark: [violet, { subject: altar(violet, darkMoon), climate: 'dusk', hour: 'night' }],
};

/** Rows of the altars' list, 564 x 190. */
export const altarCards = Object.fromEntries(
  Object.entries(altars).map(([name, [shades, scene]]) => [
    `altar-${name}`,
    () => viewCard([564, 190], scene, shades, 0.72),
  ]),
);
