import type { Entrance } from '#common/rewards/moves.ts';

/** What begins at once or by the clock alone, by the names of the parts. */
export const entrances = {
  titleBgImg: {
    at: 0,
    from: { scale: 0.59 },
    to: [
      [{ scale: 1.1 }, 120],
      [{ scale: 0.98 }, 130],
      [{ scale: 1 }, 80],
    ],
  },
  title0: {
    at: 0,
    from: { alpha: 0.28, scale: 5 },
    to: [
      [{ alpha: 1, scale: 1.05 }, 170],
      [{ scale: 0.98 }, 120],
      [{ scale: 1 }, 90],
    ],
  },
  title1: {
    at: 160,
    from: { alpha: 0, scale: 1.02 },
    to: [
      [{ alpha: 1 }, 10],
      [{ alpha: 0, scale: 1 }, 370],
    ],
  },
  title2: {
    at: 170,
    from: { alpha: 0, scale: 1.05 },
    to: [
      [{ alpha: 0.35, scale: 1.11 }, 330],
      [{ alpha: 0, scale: 1.2 }, 420],
    ],
  },
  title3: {
    at: 160,
    from: { alpha: 0, scale: 1.05 },
    to: [
      [{ alpha: 0.5 }, 10],
      [{ alpha: 0.3, scale: 1 }, 270],
      [{ alpha: 0 }, 660],
    ],
  },
  flare1: {
    at: 0,
    from: { alpha: 1, scaleX: 2, scaleY: 0.86 },
    to: [
      [{}, 80],
      [{ alpha: 0.9, scaleX: 3.5, scaleY: 1.5 }, 130],
      [{ alpha: 0 }, 370],
    ],
  },
  flare2: {
    at: 80,
    from: { alpha: 0, scaleX: 10, scaleY: 1 },
    to: [
      [{ alpha: 0.3, scaleY: 6 }, 130],
      [{ alpha: 0.2, scaleY: 20 }, 250],
      [{ alpha: 0 }, 590],
    ],
  },
  oldCard: {
    at: 170,
    from: { alpha: 0, scale: 1.45 },
    to: [
      [{ alpha: 1, scale: 0.8 }, 170],
      [{ scale: 1.05 }, 120],
      [{ scale: 1 }, 120],
    ],
  },
  leftGlow2: {
    at: 170,
    from: { alpha: 0, scale: 0.8 },
    to: [
      [{ alpha: 1, scale: 0.97 }, 80],
      [{ scale: 1.15 }, 90],
      [{ alpha: 0.56, scale: 1.5 }, 160],
      [{ alpha: 0 }, 210],
    ],
  },
  leftGlow1: { at: 290, from: { alpha: 0, scale: 2 }, to: [[{ alpha: 1 }, 170]] },
  leftBacking: { at: 580, from: {}, to: [] },
  rightBacking: { at: 790, from: {}, to: [] },
  rightGlow1: { at: 790, from: {}, to: [] },
} as const satisfies Readonly<Record<string, Entrance>>;

/** The popup unfolds. */
export const unfolding: Entrance = {
  at: 0,
  from: { scaleX: 1, scaleY: 0.8 },
  to: [
    [{ scaleY: 1.02 }, 170],
    [{ scaleY: 0.99 }, 120],
    [{ scaleY: 1 }, 170],
  ],
};
