/** The course of a movement: the share of time that has passed, 0 to 1, to the share of the way. */
export type Easing = (share: number) => number;

const power =
  (exponent: number): Easing =>
  (share) =>
    share ** exponent;

/** Draws back before it goes; an overshoot of 1.70158 is a tenth of the way. */
const back =
  (overshoot: number): Easing =>
  (share) =>
    share * share * ((overshoot + 1) * share - overshoot);

const elastic =
  (period: number): Easing =>
  (share) =>
    share === 0 || share === 1
      ? share
      : -(2 ** (10 * (share - 1))) * Math.sin(((share - 1 - period / 4) * 2 * Math.PI) / period);

/** End and middle of each hop, in 2.75ths of the time, and how near to the aim it stays. */
const hops = [
  [1, 0, 0],
  [2, 1.5, 0.75],
  [2.5, 2.25, 0.9375],
  [3, 2.625, 0.984375],
] as const;

const bounceOut: Easing = (share) => {
  const [, middle, height] = hops.find(([end]) => share < end / 2.75) ?? hops[3];
  return 7.5625 * (share - middle / 2.75) ** 2 + height;
};

/** An ease that runs the same course from its end. */
const reversed =
  (ease: Easing): Easing =>
  (share) =>
    1 - ease(1 - share);

/** Half the way so, the other half from the end. */
const both =
  (ease: Easing): Easing =>
  (share) =>
    share < 0.5 ? ease(2 * share) / 2 : 1 - ease(2 - 2 * share) / 2;

const sine: Easing = (share) => 1 - Math.cos((share * Math.PI) / 2);
const expo: Easing = (share) => (share === 0 ? 0 : 2 ** (10 * (share - 1)));
const circ: Easing = (share) => 1 - Math.sqrt(1 - share * share);

export const Ease = {
  linear: ((share) => share) as Easing,
  quadIn: power(2),
  quadOut: reversed(power(2)),
  quadInOut: both(power(2)),
  cubicIn: power(3),
  cubicOut: reversed(power(3)),
  cubicInOut: both(power(3)),
  quartIn: power(4),
  quartOut: reversed(power(4)),
  quartInOut: both(power(4)),
  quintIn: power(5),
  quintOut: reversed(power(5)),
  quintInOut: both(power(5)),
  sineIn: sine,
  sineOut: reversed(sine),
  sineInOut: both(sine),
  expoIn: expo,
  expoOut: reversed(expo),
  expoInOut: both(expo),
  circIn: circ,
  circOut: reversed(circ),
  circInOut: both(circ),
  backIn: back(1.70158),
  backOut: reversed(back(1.70158)),
  backInOut: both(back(2.59491)),
  bounceIn: reversed(bounceOut),
  bounceOut,
  bounceInOut: both(reversed(bounceOut)),
  elasticIn: elastic(0.3),
  elasticOut: reversed(elastic(0.3)),
  elasticInOut: both(elastic(0.45)),
} as const;
