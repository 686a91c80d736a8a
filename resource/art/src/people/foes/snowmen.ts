// Snowmen on the skeleton of the battle figures: balls for the body, twigs for the arms.
import { cel, dot, earth, gold, ink, lacquer, lake, line, mix, oval, path, silk, times } from '../../core.ts';
import type { Bone } from '../figure/rig.ts';
import { type HeroTraits, skins } from '../traits.ts';

/** Of a giant, who wears the colours of his nature, a little of them lies on the snow. */
const snowOf = ({ cloth, giant }: HeroTraits) =>
  cel(
    giant ? [mix('#ffffff', cloth[3], giant === 'dark' ? 0.6 : 0.12), mix(lake[3], cloth[3], 0.5)] : skins.snow,
    0.66,
  );
/** Eyes and teeth of the giants. */
const grim = ({ cloth }: HeroTraits, middle: number) =>
  [-1, 1]
    .map(
      (way) =>
        line(`M${middle + way * 8} 110L${middle + way * 30} 99`, ink, 5.6) + dot(middle + way * 19, 118, 6.6, cloth[1]),
    )
    .join('') +
  path(`M${middle - 22} 139Q${middle} 132 ${middle + 22} 139Q${middle} 164 ${middle - 22} 139Z`, ink) +
  [-1, 1]
    .map((way) => path(`M${middle + way * 5} 136L${middle + way * 10} 147L${middle + way * 15} 137Z`, silk[3]))
    .join('');

/** On the grid of a bust's face. */
export const snowFace = (traits: HeroTraits) => {
  const middle = 120 + traits.turn * 7;
  if (traits.giant) return oval(120, 122, 50, 50, snowOf(traits)) + grim(traits, middle);
  return (
    oval(120, 122, 50, 50, snowOf(traits)) +
    [-18, 18]
      .map((x) => dot(middle + x, 118, 5.6, ink) + line(`M${middle + x * 1.5} 104L${middle + x * 0.5} 110`, ink, 3.4))
      .join('') +
    times(5, (i) => dot(middle + (i - 2) * 10, 155 - (i - 2) ** 2 * 1.6, 2.2, ink)).join('') +
    path(`M${middle} 124Q${middle - 9} 132 ${middle} 140L${middle + 44} 137Z`, mix(lacquer[3], gold[2], 0.5))
  );
};

/** On the grid of a bust's clothes. */
export const snowChest = (traits: HeroTraits) => {
  const { sash, cloth, giant } = traits;
  const buttons = giant
    ? dot(112, 276, 24, cel([gold[3], gold[1]])) + dot(112, 276, 15, cloth[2])
    : dot(116, 252, 6, ink) + dot(116, 282, 6, ink);
  return (
    oval(120, 280, 92, 92, snowOf(traits)) +
    buttons +
    path('M140 200L172 268L146 274L124 210Z', sash[1]) +
    path('M74 180Q120 204 166 180L172 204Q120 232 68 204Z', cel([sash[2], sash[1]]))
  );
};

const twig = (d: string) => line(d, earth[0], 4);
const mitten = ({ sash }: HeroTraits) => twig('M0 0L1 8L0 15M1 6L7 10') + dot(0, 17, 5.4, sash[2]);
const boot = ({ cloth }: HeroTraits) => path('M-7 8H6V15Q16 16 16 24H-7Z', cloth[1]);
const nothing = () => '';

export const snowParts: Partial<Record<Bone, (traits: HeroTraits) => string>> = {
  torso: (traits) => {
    const { sash, cloth, build, giant } = traits;
    const buttons = giant
      ? dot(6, -12, 8, cel([gold[3], gold[1]])) + dot(6, -12, 5, cloth[2])
      : dot(6, -20, 2, ink) + dot(7, -11, 2, ink);
    return (
      dot(0, -19, 21 * build, snowOf(traits)) +
      buttons +
      path('M-12 -32L-22 -10L-12 -8L-4 -30Z', sash[1]) +
      path('M-18 -38Q0 -30 19 -38L20 -29Q0 -20 -19 -29Z', cel([sash[2], sash[1]]))
    );
  },
  skirt: (traits) => oval(0, 12, 28 * traits.build, 25, snowOf(traits)) + (traits.giant ? '' : dot(9, 12, 2.2, ink)),
  thigh: nothing,
  farThigh: nothing,
  shin: boot,
  farShin: boot,
  arm: () => twig('M0 0L-1 9L0 18'),
  farArm: () => twig('M0 0L1 9L0 18'),
  hand: mitten,
  farHand: mitten,
};
