// Weapons for one hand, upright at x = 200 of a bust, their hilts at y = 200.
import { both, cel, dot, earth, gold, ink, inked, lacquer, line, night, path, times } from '../../core.ts';
import { gilt, steel } from '../traits.ts';
import { whetted } from './poles.ts';

const grip = (colour: string = night[2]) =>
  inked('M200 186V222', colour, 8, ink) + line('M196 194L204 198M196 204L204 208M196 214L204 218', gold[2], 1.8);
const knot = (colour: string) =>
  line('M200 228Q208 242 203 252', colour, 3) + path('M199 250H207L212 278H195Z', colour, 'stroke-width="1.8"');

export const sword = () =>
  knot(lacquer[2]) +
  path('M190 182L191 40L200 18L209 40L210 182Z', whetted()) +
  line('M200 44V176', steel[2], 1.6) +
  grip() +
  path('M176 172Q200 184 224 172Q222 190 200 192Q178 190 176 172Z', gilt) +
  dot(200, 227, 7, gilt);

/** Broad at its end, with rings that ring. */
export const sabre = () =>
  knot(lacquer[2]) +
  path('M191 182Q186 96 176 52L186 30Q204 34 226 12Q232 92 211 182Z', cel([steel[0], steel[1]], 0.66)) +
  line('M219 38Q220 110 207 172', '#ffffff', 2.4) +
  [58, 86, 114]
    .map(
      (y, i) =>
        dot(180 + i * 3.4, y, 6, 'none', `stroke="${ink}" stroke-width="6"`) +
        dot(180 + i * 3.4, y, 6, 'none', `stroke="${gold[2]}" stroke-width="2.8"`),
    )
    .join('') +
  grip(lacquer[1]) +
  path('M180 174H220L216 190H184Z', gilt) +
  dot(200, 227, 8, 'none', `stroke="${gold[2]}" stroke-width="4"`);

/** An iron rod of many joints. */
export const whip = () =>
  times(8, (i) => {
    const [top, half] = [26 + i * 18, 8 + i * 0.9];
    return (
      path(
        `M${200 - half} ${top}H${200 + half}L${201 + half} ${top + 13}H${199 - half}Z`,
        cel([steel[1], steel[2]], 0.5),
      ) + path(`M${197 - half} ${top + 12}H${203 + half}V${top + 18}H${197 - half}Z`, i % 2 ? steel[2] : gold[2])
    );
  }).join('') +
  path('M192 26L200 4L208 26Z', steel[1]) +
  grip(earth[0]) +
  path('M180 172H220L214 188H186Z', gilt) +
  dot(200, 227, 7, gilt);

/** Short halberd, one for each hand. */
export const shortHalberd = () =>
  inked('M200 246V50', earth[0], 7, ink) +
  path('M208 56Q216 42 234 38Q248 72 234 106Q216 100 208 90L220 73Z', cel([steel[0], steel[1]], 0.6)) +
  line('M236 52Q242 74 235 94', '#ffffff', 2.2) +
  path('M192 62L172 74L192 86Z', steel[1]) +
  path('M200 2Q213 24 210 46L203 58H197L190 46Q187 24 200 2Z', whetted()) +
  path('M189 52H211V94H189Z', gilt) +
  dot(200, 73, 5.4, lacquer[2]) +
  both(path('M200 236H207V250H200Z', gold[2], 'stroke="none"'), 400);
