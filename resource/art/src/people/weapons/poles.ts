// Weapons on a shaft, upright at x = 200 of a bust. `foot` is where the shaft ends.
import { across, both, cel, dot, earth, gold, ink, inked, jade, lacquer, line, night, path } from '../../core.ts';
import { gilt, steel } from '../traits.ts';

export const shaft = (foot: number, top: number, colour: string = lacquer[0], width = 6) =>
  inked(`M200 ${foot}V${top}`, colour, width, ink);
/** Halves of a blade on both sides of its ridge. */
export const whetted = (edge = 0.5) => cel([steel[0], steel[1]], edge);
const mirrored = (drawing: string) => both(drawing, 400);
const tassel = (y: number, colour: string = lacquer[2]) =>
  path(
    `M189 ${y}H211L220 ${y + 34}Q210 ${y + 26} 207 ${y + 39}Q200 ${y + 28} 193 ${y + 39}Q190 ${y + 26} 180 ${y + 34}Z`,
    colour,
  );
const socket = (y: number) => path(`M188 ${y - 5}H212L209 ${y + 8}H191Z`, gilt);
const leaf = 'M200 0Q217 26 211 52L203 66H197L189 52Q183 26 200 0Z';

export const spear = (foot: number) =>
  shaft(foot, 60) + tassel(70) + path(leaf, whetted()) + line('M200 14V54', steel[2], 1.6) + socket(68);

/** A rider's lance with a forked pennon. */
export const lance = (foot: number) =>
  shaft(foot, 50, night[2]) +
  path('M200 74H235L224 92L239 110H200Z', cel([lacquer[3], lacquer[2]], 0.6)) +
  line('M208 82H223M208 102H225', gold[3], 2.4) +
  path('M200 -4Q211 22 208 48L203 60H197L192 48Q189 22 200 -4Z', cel([gold[4], gold[2]], 0.5)) +
  socket(62) +
  dot(200, 114, 5, gilt);

export const glaive = (foot: number) =>
  shaft(foot, 80, lacquer[1]) +
  path('M193 88Q178 40 208 0Q238 34 224 72Q218 84 208 88Z', across(steel[1], steel[0], steel[0], steel[1])) +
  line('M200 82Q192 42 208 14', steel[2], 2) +
  socket(92) +
  dot(200, 106, 5, lacquer[2]);

/** A moon of steel with a green dragon let into it. */
export const greenDragon = (foot: number) =>
  shaft(foot, 84, jade[0], 7) +
  tassel(112) +
  path(
    'M208 102Q242 94 245 54Q242 14 198 -6Q212 22 206 42L182 34Q194 50 193 66L190 102Z',
    cel([steel[0], steel[1]], 0.74),
  ) +
  line('M222 16Q240 36 238 58Q236 82 216 94', '#ffffff', 3) +
  line('M201 96Q200 78 212 74Q228 68 224 52Q220 42 212 48', jade[1], 8) +
  line('M201 96Q200 78 212 74Q228 68 224 52Q220 42 212 48', jade[2], 4.4) +
  path('M182 98Q178 86 188 88Q200 96 212 88Q222 86 218 98L214 116H186Z', gilt) +
  dot(200, 104, 4.4, jade[2]);

export const halberd = (foot: number) =>
  shaft(foot, 46) +
  path('M206 48Q214 36 232 34Q244 62 232 92Q214 90 206 80L216 64Z', whetted(0.6)) +
  path('M194 54L174 64L194 76Z', steel[1]) +
  path('M200 0Q212 20 209 40L203 52H197L191 40Q188 20 200 0Z', whetted()) +
  path('M190 46H210V84H190Z', gilt) +
  dot(200, 65, 5, lacquer[2]) +
  tassel(86);

/** The halberd with a moon on either side. */
export const skyPiercer = (foot: number) =>
  shaft(foot, 46, lacquer[1], 7) +
  tassel(102) +
  mirrored(
    path('M204 42H226V51H204ZM204 76H226V85H204Z', gilt, 'stroke-width="2"') +
      path('M214 10Q262 62 214 114Q228 62 214 10Z', cel([steel[0], steel[1]], 0.7)) +
      line('M229 36Q240 62 229 90', '#ffffff', 2.4),
  ) +
  path('M200 -3Q214 18 210 37L203 50H197L190 37Q186 18 200 -3Z', whetted()) +
  path('M190 44H210L207 64L210 92H190L193 64Z', gilt) +
  dot(200, 64, 6, lacquer[2]);

/** Spear with a blade like a snake, and a forked tongue. */
export const serpent = (foot: number) =>
  shaft(foot, 90, night[2], 7) +
  path(
    'M193 98Q178 82 194 68Q210 56 196 44Q180 30 196 12L190 -6L202 4L216 -6L210 14Q206 28 216 40Q230 56 212 70Q202 82 210 98Z',
    cel([steel[0], steel[2]], 0.56),
  ) +
  line('M202 90Q194 80 204 70Q220 56 206 42Q194 30 203 14', '#ffffff', 2) +
  path('M186 94H214L210 110H190Z', gilt) +
  dot(200, 118, 6, lacquer[2]);

export const axe = (foot: number) =>
  shaft(foot, 20, earth[0], 8) +
  path('M208 38Q222 34 236 8Q256 54 236 100Q222 74 208 70Z', cel([steel[0], steel[1]], 0.62)) +
  path('M192 42L166 30Q172 54 166 78L192 66Z', cel([steel[1], steel[2]], 0.5)) +
  line('M238 24Q246 54 237 86', '#ffffff', 2.4) +
  path('M188 32H212V76H188Z', gilt) +
  path('M191 32L200 10L209 32Z', steel[1]) +
  line('M191 46L209 62M209 46L191 62', gold[0], 2);

/** A heavy club, its iron head set with studs. */
export const mace = (foot: number) =>
  shaft(foot, 96, lacquer[0], 8) +
  path('M186 100L176 26Q178 4 200 0Q222 4 224 26L214 100Z', cel([steel[1], steel[2]], 0.6)) +
  [22, 44, 66, 86]
    .map((y, row) =>
      [-1, 0, 1].map((way) => dot(200 + way * (17 - row * 2.5), y + (way ? 0 : 5), 4.4, steel[0])).join(''),
    )
    .join('') +
  path('M184 96H216L212 110H188Z', gilt);
