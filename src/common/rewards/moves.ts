import type { Part } from '#engine/display/Part.ts';
import { Tween } from '#engine/tween/Tween.ts';

type Values = Readonly<Partial<Record<'alpha' | 'scale' | 'scaleX' | 'scaleY', number>>>;

/** How a part comes in: when it shows and how, and what becomes of it in which times. */
export interface Entrance {
  readonly at: number;
  readonly from: Values;
  readonly to: readonly (readonly [values: Values, duration: number])[];
}

export function enter(part: Part, { at, from, to }: Entrance): void {
  Tween.remove(part);
  part.visible = at === 0;
  const tween = Tween.get(part).set(from).wait(at).set({ visible: true });
  for (const [values, duration] of to) tween.to(values as Readonly<Record<string, number>>, duration);
}

/** The head of the reveal, by the names of its parts. */
export const banner = {
  gongxiniBgImg1: {
    at: 0,
    from: { alpha: 0.06, scale: 0.37 },
    to: [
      [{ scale: 1.03, alpha: 1 }, 200],
      [{ scale: 0.98 }, 80],
      [{ scale: 1 }, 80],
    ],
  },
  gongxiniBgImg2: { at: 250, from: { alpha: 0.8, scale: 1.08 }, to: [[{ scale: 1.17, alpha: 0 }, 450]] },
  gongxiniBgImg3: { at: 250, from: { alpha: 0.5 }, to: [[{ alpha: 0 }, 1000]] },
  gongxiniImg1: {
    at: 60,
    from: { alpha: 0.2, scale: 3 },
    to: [
      [{ scale: 0.98, alpha: 1 }, 160],
      [{ scale: 1.02 }, 80],
      [{ scale: 1 }, 80],
    ],
  },
  gongxiniImg2: { at: 250, from: { alpha: 1 }, to: [[{ alpha: 0 }, 330]] },
} as const satisfies Readonly<Record<string, Entrance>>;

/** A card turns over. */
export const flip: Entrance = {
  at: 0,
  from: { scaleX: -1, scaleY: 1.3, alpha: 0.3 },
  to: [
    [{ scaleX: -1.5, scaleY: 2, alpha: 0.42 }, 30],
    [{ scaleX: -0.04, scaleY: 1.97, alpha: 0.88 }, 110],
    [{ scaleX: 0.3, scaleY: 0.8, alpha: 1 }, 30],
    [{ scaleX: 0.7, scaleY: 0.7 }, 30],
    [{ scaleX: 1.03, scaleY: 1.03 }, 80],
    [{ scaleX: 1, scaleY: 1 }, 50],
  ],
};

/** What shines round it meanwhile. */
export const lights = {
  efx1Img: {
    at: 0,
    from: { scaleX: -1, scaleY: 1.3, alpha: 1 },
    to: [
      [{ scaleX: -1.5, scaleY: 2 }, 30],
      [{ scaleX: -0.04, scaleY: 1.97 }, 110],
      [{ scaleX: 0.3, scaleY: 0.8, alpha: 0.67 }, 30],
      [{ scaleX: 0.7, scaleY: 0.7, alpha: 0.33 }, 30],
      [{ scaleX: 1.03, scaleY: 1.03, alpha: 0 }, 80],
    ],
  },
  efx2Img1: {
    at: 200,
    from: { scale: 0.23, alpha: 0.3 },
    to: [
      [{ scale: 1, alpha: 0.2 }, 110],
      [{ scale: 1.25, alpha: 0 }, 190],
    ],
  },
  efx2Img2: {
    at: 230,
    from: { scale: 0.23, alpha: 0.8 },
    to: [
      [{ scale: 1, alpha: 0.5 }, 200],
      [{ scale: 1.35, alpha: 0 }, 310],
    ],
  },
  efx3Img: {
    at: 200,
    from: { scale: 2, alpha: 0 },
    to: [
      [{ alpha: 0.6 }, 110],
      [{ alpha: 0 }, 420],
    ],
  },
} as const satisfies Readonly<Record<string, Entrance>>;

export const fadeIn: Entrance = { at: 0, from: { alpha: 0 }, to: [[{ alpha: 1 }, 350]] };
