// Wings, spread, as their own screen shows them. Each bird has its own feather, colours and clasp.
import {
  at,
  dot,
  down,
  gold,
  group,
  haze,
  ink,
  jade,
  lacquer,
  lake,
  line,
  mix,
  night,
  path,
  type Shades,
  silk,
  svg,
  times,
  turned,
  violet,
} from '../core.ts';
import { around, gem, gilt, golden, inkedAt, largeSize, lit, plain, rod, twin } from './parts.ts';

/** Outlines of a feather that points up from (0, 0) and is 100 long. */
const feathers = {
  round: 'M0 0Q-13 -40 -11 -84Q-8 -100 0 -100Q9 -98 11 -82Q11 -40 0 0Z',
  pointed: 'M0 0Q-16 -50 4 -104Q16 -50 0 0Z',
  blade: 'M0 0L-12 -60L-8 -64L-11 -78L4 -104L12 -70Z',
  flame: 'M0 0Q-18 -36 -8 -62Q-16 -70 -12 -82Q-4 -74 0 -82Q2 -96 14 -108Q8 -90 14 -72Q20 -36 0 0Z',
};
interface Bird {
  feather: keyof typeof feathers;
  /** From the quill to the tip. */
  colours: readonly string[];
  coverts: Shades;
  jewel: Shades;
  /** Feathers in a row. */
  count: number;
  /** What shows behind and between the wings. */
  behind?: () => string;
}
const snow: Shades = [lake[1], silk[2], silk[3], '#ffffff'];

function wing({ feather, colours, coverts, count }: Bird): string {
  const row = (length: number, fill: string, shape: string) =>
    times(count, (n) => {
      const share = (count - 1 - n) / (count - 1);
      // Along the arm, from the wrist at the top to the shoulder
      const [x, y] = [62 + share * 30, 72 + share * 36];
      const one = path(shape, fill, 'stroke-width="2.4"') + line('M0 -10V-76', silk[3], 1.6, 'opacity=".5"');
      return at(
        x,
        y,
        turned(-32 - share * 128, 0, 0, at(0, 0, one, [0.86, length * (0.76 - Math.sin(share * 2.6) * 0.15)])),
      );
    }).join('');
  return (
    row(1, down(...[...colours].reverse()), feathers[feather]) +
    row(0.62, down(coverts[3], coverts[2], coverts[1]), feathers[feather]) +
    row(0.32, down(coverts[3], coverts[2]), feathers.round) +
    rod('M96 112Q72 104 66 78Q64 62 54 54', 7, coverts)
  );
}

const plumes = (colours: Shades, turns: readonly number[]) => () =>
  turns
    .map((turn) =>
      turned(
        turn,
        100,
        108,
        path('M100 108Q88 160 100 196Q112 160 100 108Z', down(colours[1], colours[2], colours[3]), 'stroke-width="2"') +
          dot(100, 170, 4, jade[2], 'stroke-width="1"'),
      ),
    )
    .join('');
const sun = () =>
  around(12, 100, 62, () => path('M93 34L100 14L107 34Z', gold[3], 'stroke-width="1.5"')) +
  dot(100, 62, 30, down(gold[4], lacquer[3]));
const cloudRing = () =>
  rod('M66 62a34 34 0 1 1 68 0a34 34 0 1 1 -68 0', 5, golden) +
  around(6, 100, 62, () => dot(100, 28, 5, jade[3], 'stroke-width="1.5"'));

const birds = {
  heron: {
    feather: 'round',
    colours: [lake[3], lake[2], lake[1]],
    coverts: [lake[1], lake[2], lake[3], silk[3]],
    jewel: lake,
    count: 7,
  },
  crane: {
    feather: 'round',
    colours: [silk[2], silk[3], silk[3], silk[3], night[1], night[0]],
    coverts: snow,
    jewel: lacquer,
    count: 8,
  },
  swallow: {
    feather: 'pointed',
    colours: [violet[2], violet[1], night[1]],
    coverts: violet,
    jewel: jade,
    count: 7,
    behind: plumes(violet, [-9, 9]),
  },
  eagle: { feather: 'blade', colours: [gold[2], gold[1], gold[0]], coverts: golden, jewel: lacquer, count: 9 },
  roc: {
    feather: 'blade',
    colours: [jade[3], jade[2], lake[1]],
    coverts: jade,
    jewel: lake,
    count: 10,
    behind: cloudRing,
  },
  crow: {
    feather: 'pointed',
    colours: [night[1], night[1], night[2], gold[2], gold[4]],
    coverts: [night[0], night[1], night[2], gold[2]],
    jewel: golden,
    count: 10,
    behind: sun,
  },
  phoenix: {
    feather: 'flame',
    colours: [lacquer[1], lacquer[2], lacquer[3], gold[3]],
    coverts: [lacquer[1], lacquer[2], gold[2], gold[4]],
    jewel: jade,
    count: 9,
    behind: plumes([lacquer[1], lacquer[2], lacquer[3], gold[3]], [-14, 14, 0]),
  },
} satisfies Record<string, Bird>;

const clasp = (jewel: Shades) =>
  path('M100 84L108 100L122 108L108 118L100 140L92 118L78 108L92 100Z', gilt) + gem(100, 109, 7, jewel);
const bat = () =>
  twin(
    path(
      'M96 110L58 40L6 62Q24 78 12 106Q36 110 36 142Q58 132 72 160Q80 134 98 130Z',
      lit([night[0], night[2], mix(violet[1], lake[1], 0.5), lake[2]]),
    ) +
      rod('M58 42L12 106M58 42L36 140M58 42L72 156', 2, lake) +
      rod('M96 110Q66 90 58 40L6 62', 5, night) +
      path('M54 40L58 22L66 42Z', gold[3], 'stroke-width="2"') +
      dot(50, 116, 3, gold[3], plain),
  ) + clasp(lacquer);

export const wings: Record<string, () => string> = {
  ...Object.fromEntries(
    Object.entries<Bird>(birds).map(([name, bird]) => [
      name,
      () => (bird.behind?.() ?? '') + twin(wing(bird)) + clasp(bird.jewel),
    ]),
  ),
  bat,
};

/** The shadow of wings, where none are worn. */
export const wingless = () =>
  svg(largeSize, largeSize, group(`opacity=".4" filter="${haze(1, ink)}"`, inkedAt(wings.phoenix(), largeSize)));
