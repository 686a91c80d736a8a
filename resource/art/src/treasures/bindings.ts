// The shapes that writings have, from slips of bamboo to tablets of jade. Each leaves room for a sign in its middle.
import { dot, earth, gold, jade, lacquer, line, path, type Shades, silk, times, turned } from '../core.ts';
import { fret, gem, gilt, golden, lit, pale, rod, tassel, thin, twin } from './parts.ts';

export const slips = (cords: Shades) =>
  turned(
    -6,
    100,
    100,
    times(8, (i) =>
      path(`M${20 + i * 18} ${26 + (i % 2) * 4}h18v146h-18Z`, i % 2 ? earth[3] : gold[3], 'stroke-width="2"'),
    ).join('') +
      path('M156 22h28v158h-28Z', lit(earth)) +
      line('M166 24V178M175 24V178', earth[0], 1.4) +
      rod('M16 46H186M16 156H186', 4, cords),
  );

export const handScroll = (cloth: Shades) =>
  path('M30 42Q100 52 170 42V158Q100 168 30 158Z', lit(cloth, 0.8)) +
  path('M42 57Q100 65 158 57V144Q100 152 42 144Z', silk[3], thin) +
  twin(rod('M26 24V176', 8, golden) + rod('M26 42V158', 20, cloth) + dot(26, 20, 8, gilt) + dot(26, 180, 8, gilt));

export const stitched = (cover: Shades) =>
  turned(
    -6,
    100,
    100,
    path('M42 24H170V186H42Z', pale(silk)) +
      line('M164 28V180H46', silk[0], 1.4) +
      path('M32 14H160V176H32Z', lit(cover, 0.85)) +
      line(`M50 16V174${times(4, (i) => `M34 ${36 + i * 39}H50`).join('')}`, silk[3], 3) +
      path('M134 24H152V72H134Z', silk[3], thin) +
      line('M143 32V66', cover[0], 4, 'stroke-dasharray="4 7"'),
  );

export const cased = (cloth: Shades) =>
  path('M24 36L50 12H182L156 36Z', silk[3]) +
  line('M34 28H164M42 20H172', silk[0], 1.6) +
  path('M156 36L182 12V164L156 190Z', cloth[0]) +
  path('M24 36H156V190H24Z', lit(cloth, 0.85)) +
  path('M33 45H147V181H33Z', 'none', `stroke="${gold[3]}" stroke-width="3"`) +
  fret(42, 162, 8, gold[3], 10.4) +
  rod('M148 70L172 58M148 146L172 134', 6, silk);

export const tablets = (cloth: Shades) =>
  tassel(14, 120, lacquer, 44) +
  tassel(186, 120, lacquer, 44) +
  twin(
    path('M14 36L50 24V176L14 164Z', lit(jade)) + line('M26 52V112M38 48V150', gold[3], 3.4, 'stroke-dasharray="6 8"'),
  ) +
  path('M44 22Q72 22 100 4Q128 22 156 22V190H44Z', gilt) +
  path('M54 34Q76 34 100 20Q124 34 146 34V180H54Z', lit(cloth, 0.85), thin) +
  fret(62, 162, 6, gold[3], 11) +
  gem(100, 30, 8, jade);

/** By volume, from the first to the fifth. */
export const bindings = [slips, handScroll, stitched, cased, tablets];
