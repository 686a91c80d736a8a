// A feast, light, silk, oil and a brush.
import {
  at,
  dot,
  earth,
  gold,
  jade,
  lacquer,
  lake,
  line,
  mix,
  night,
  oval,
  path,
  type Shades,
  silk,
  turned,
  violet,
} from '../core.ts';
import { around, cog, gilt, golden, iron, lit, pale, plain, rod, shine } from './parts.ts';

/** A whole goose on gold. */
const banquet = () =>
  oval(100, 152, 96, 34, gilt) +
  oval(100, 146, 80, 24, gold[1]) +
  rod('M150 70L182 34', 12, silk) +
  dot(180, 28, 9, silk[3]) +
  dot(190, 40, 9, silk[3]) +
  path(
    'M22 118Q22 54 92 48Q120 46 138 60Q160 62 166 88Q178 140 130 154Q60 164 34 146Q22 136 22 118Z',
    lit([earth[0], lacquer[1], mix(lacquer[3], gold[2], 0.4), gold[3]], 0.8),
  ) +
  line('M70 126Q110 138 122 100Q104 84 74 98', earth[0], 5) +
  shine('M42 96Q52 68 84 62', 8) +
  dot(36, 146, 14, jade[2]) +
  dot(62, 156, 14, lacquer[2]) +
  dot(160, 150, 14, jade[2]);

const wave = (x: number) =>
  path(`M${x - 40} 188A40 40 0 0 1 ${x + 40} 188Z`, pale([lake[0], lake[1], lake[2], lake[3]], 0.8)) +
  line(`M${x - 22} 181A22 22 0 0 1 ${x + 22} 181`, silk[3], 7);
/** The sun rises out of the sea. */
const sunrise = () =>
  around(12, 100, 96, (i) => path(i % 2 ? 'M90 38L100 16L110 38Z' : 'M88 38L100 0L112 38Z', gold[3])) +
  dot(100, 96, 54, gilt) +
  dot(100, 96, 37, gold[4], plain) +
  wave(42) +
  wave(158) +
  wave(100);

const nightSky: Shades = [violet[0], mix(violet[1], lake[0], 0.4), mix(violet[2], lake[1], 0.4), violet[3]];
const star = (x: number, y: number, size: number) =>
  at(x, y, path('M0 -10L2.6 -3.4L9.6 -3L4.2 1.4L6 8.2L0 4.4L-6 8.2L-4.2 1.4L-9.6 -3L-2.6 -3.4Z', gold[3], plain), size);
const starSilk = () =>
  turned(
    -8,
    100,
    100,
    path('M22 46H150Q140 100 164 140Q182 172 194 176Q150 196 116 180Q84 164 44 182Q20 120 22 46Z', lit(nightSky, 0.7)) +
      star(62, 96, 2) +
      star(116, 122, 2.5) +
      star(72, 148, 1.5) +
      star(112, 78, 1.2) +
      star(154, 164, 1.2) +
      rod('M28 38H150', 36, nightSky) +
      oval(156, 38, 12, 20, silk[3]) +
      line('M156 30q6 4 3 12q-6 4 -7 -4', silk[0], 4),
  );

/** A can with a handle; a drop of oil falls from its spout, a cog waits beside it. */
const machineOil = () =>
  cog(50, 158, 40, iron) +
  rod('M174 62Q208 98 168 148', 10, golden) +
  rod('M96 122Q72 112 64 70Q60 22 36 24', 14, golden) +
  path('M84 66H166L182 176H76Z', lit(lacquer)) +
  path('M80 118H174L177 138H78Z', gilt) +
  path('M98 34H152L168 66H84Z', gilt) +
  dot(125, 26, 11, gilt) +
  path('M24 52Q-2 94 24 106Q50 94 24 52Z', gold[3]);

/** Bamboo, brown hair and fresh ink. */
const brush = () =>
  turned(
    42,
    100,
    100,
    line('M100 -8Q80 -32 100 -38Q120 -32 100 -8', lacquer[2], 7) +
      path('M86 -10H114V104H86Z', lit(jade)) +
      line('M86 24H114M86 66H114', jade[0], 5) +
      path('M80 98H120V122H80Z', gilt) +
      path('M78 122H122Q136 164 100 230Q64 164 78 122Z', lit(earth)) +
      path('M71 162Q100 180 129 162Q126 194 100 230Q74 194 71 162Z', night[0]),
  );

export const supplies = { banquet, sunrise, starSilk, machineOil, brush };
