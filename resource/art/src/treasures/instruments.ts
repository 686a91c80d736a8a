// Things for clever hands: tools, a compass, a game, bottles.
import {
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
  stone,
  times,
  turned,
  violet,
} from '../core.ts';
import { gilt, golden, iron, lit, pale, rod, shine, thin } from './parts.ts';

/** The spoon that always points south. */
const compass = () =>
  path('M100 14L186 100L100 186L14 100Z', lit(golden, 0.6)) +
  dot(100, 100, 50, gold[0]) +
  dot(100, 100, 43, pale(golden)) +
  line('M100 26V42M100 158V174M26 100H42M158 100H174', lacquer[2], 8) +
  turned(
    35,
    100,
    100,
    path('M72 96Q70 66 100 64Q130 66 128 96Q126 120 110 124L108 174Q100 184 92 174L90 124Q74 120 72 96Z', lit(night)) +
      oval(100, 94, 17, 18, night[0]) +
      shine('M80 88Q82 74 94 72', 5),
  );

const repair = () =>
  turned(
    -42,
    100,
    100,
    rod('M100 66V206', 15) + path('M52 24H140L156 46V74H52Z', lit(iron)) + path('M84 18H116V80H84Z', gilt),
  ) +
  turned(
    42,
    100,
    100,
    path('M82 4H118V108H82Z', pale(iron)) +
      path('M82 4L118 26V4Z', iron[1]) +
      path('M84 108H116L112 126H88Z', gilt) +
      rod('M100 132V196', 22, lacquer),
  );

const target = () =>
  rod('M56 140L34 192M144 140L166 192', 9) +
  dot(100, 94, 84, lit([earth[0], earth[2], silk[1], silk[2]])) +
  dot(100, 94, 66, lake[2]) +
  dot(100, 94, 46, silk[3]) +
  dot(100, 94, 26, lacquer[2]) +
  rod('M100 94L168 26', 6, silk) +
  path('M150 44L152 20L178 -2L178 22L200 24L176 48Z', lit(jade));

/** A board with a few stones on it. */
const skillPlan = () =>
  path('M14 36H186V168H14Z', lit([gold[0], gold[1], mix(gold[2], silk[1], 0.5), silk[2]], 0.8)) +
  path('M14 168H186V188H14Z', earth[0]) +
  line(times(5, (i) => `M${36 + i * 32} 48V156M${26} ${54 + i * 24}H174`).join(''), earth[0], 4) +
  [
    [68, 78, 1],
    [100, 102, 0],
    [132, 78, 1],
    [100, 78, 0],
    [132, 126, 0],
    [68, 126, 1],
  ]
    .map(([x, y, dark]) => dot(x, y, 16, dark ? lit(night) : pale([stone[2], silk[1], silk[3], '#ffffff'])))
    .join('');

const bottle = (glaze: Shades, sign: string) =>
  path('M78 46H122V72Q172 96 164 144Q156 188 100 190Q44 188 36 144Q28 96 78 72Z', lit(glaze, 0.68)) +
  line('M74 82Q100 92 126 82', gold[3], 6) +
  path('M74 38H126V56H74Z', gilt) +
  path('M80 40Q74 8 100 8Q126 8 120 40Z', lit(lacquer)) +
  path('M72 108H128V164H72Z', silk[3]) +
  sign +
  shine('M46 130Q46 110 58 98', 7);
const white: Shades = [lake[1], mix(silk[1], lake[3], 0.5), mix(silk[3], lake[3], 0.3), '#ffffff'];

export const instruments = {
  compass,
  repair,
  target,
  skillPlan,
  potion: () =>
    bottle(lacquer, path('M100 154Q72 136 82 122Q92 114 100 126Q108 114 118 122Q128 136 100 154Z', lacquer[2], thin)),
  elixir: () => bottle(violet, dot(100, 136, 17, gilt)),
  poison: () => bottle(white, line('M84 120L116 152M116 120L84 152', night[0], 9)),
};
