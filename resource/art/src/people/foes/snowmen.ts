// Snowmen on the skeleton of the battle figures: balls for the body, twigs for the arms.
import { cel, dot, earth, gold, ink, lacquer, line, mix, oval, path, times } from '../../core.ts';
import type { Bone } from '../figure/rig.ts';
import { type HeroTraits, skins } from '../traits.ts';

const snow = cel(skins.snow, 0.66);

/** On the grid of a bust's face. */
export const snowFace = ({ turn }: HeroTraits) => {
  const middle = 120 + turn * 7;
  return (
    oval(120, 122, 50, 50, snow) +
    [-18, 18]
      .map((x) => dot(middle + x, 118, 5.6, ink) + line(`M${middle + x * 1.5} 104L${middle + x * 0.5} 110`, ink, 3.4))
      .join('') +
    times(5, (i) => dot(middle + (i - 2) * 10, 155 - (i - 2) ** 2 * 1.6, 2.2, ink)).join('') +
    path(`M${middle} 124Q${middle - 9} 132 ${middle} 140L${middle + 44} 137Z`, mix(lacquer[3], gold[2], 0.5))
  );
};

/** On the grid of a bust's clothes. */
export const snowChest = ({ sash }: HeroTraits) =>
  oval(120, 280, 92, 92, snow) +
  dot(116, 252, 6, ink) +
  dot(116, 282, 6, ink) +
  path('M140 200L172 268L146 274L124 210Z', sash[1]) +
  path('M74 180Q120 204 166 180L172 204Q120 232 68 204Z', cel([sash[2], sash[1]]));

const twig = (d: string) => line(d, earth[0], 4);
const mitten = ({ sash }: HeroTraits) => twig('M0 0L1 8L0 15M1 6L7 10') + dot(0, 17, 5.4, sash[2]);
const boot = ({ cloth }: HeroTraits) => path('M-7 8H6V15Q16 16 16 24H-7Z', cloth[1]);
const nothing = () => '';

export const snowParts: Partial<Record<Bone, (traits: HeroTraits) => string>> = {
  torso: ({ sash, build }) =>
    dot(0, -19, 21 * build, snow) +
    dot(6, -20, 2, ink) +
    dot(7, -11, 2, ink) +
    path('M-12 -32L-22 -10L-12 -8L-4 -30Z', sash[1]) +
    path('M-18 -38Q0 -30 19 -38L20 -29Q0 -20 -19 -29Z', cel([sash[2], sash[1]])),
  skirt: ({ build }) => oval(0, 12, 28 * build, 25, snow) + dot(9, 12, 2.2, ink),
  thigh: nothing,
  farThigh: nothing,
  shin: boot,
  farShin: boot,
  arm: () => twig('M0 0L-1 9L0 18'),
  farArm: () => twig('M0 0L1 9L0 18'),
  hand: mitten,
  farHand: mitten,
};
