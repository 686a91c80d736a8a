// Arms of the large figures. Each is drawn on the right of the picture; the other is its mirror image.
import { at, cel, dot, gold, ink, inked, line, type Point, path } from '../../core.ts';
import { type HeroTraits, skins } from '../traits.ts';
import { along, beastMask, between, fist, limb, palm, shaded, stitch } from './pieces.ts';
import type { Arm } from './stances.ts';

const shoulder: Point = [178, 228];

/** A wide sleeve: its cloth hangs from the forearm. */
function sleeve({ cloth, sash }: HeroTraits, elbow: Point, wrist: Point): string {
  const [x, y] = wrist;
  const way = Math.sign(x - elbow[0]);
  const hem = Math.max(y, elbow[1]) + 96;
  const back = elbow[0] - way * 24;
  const cuff = `M${x} ${y - 18}Q${x + way * 12} ${y + 40} ${x + way * 2} ${hem}`;
  return (
    along(shoulder, elbow, (length) => limb(length, 22, 25, shaded(cloth))) +
    path(
      `${cuff}Q${back} ${hem - 6} ${back} ${elbow[1]}Q${elbow[0] - way * 14} ${elbow[1] - 22} ${elbow[0]} ${elbow[1] - 20}Z`,
      shaded(cloth, 0.55),
    ) +
    line(`M${elbow[0]} ${elbow[1] + 4}Q${elbow[0] - way * 4} ${hem - 50} ${x - way * 16} ${hem - 20}`, cloth[0], 2) +
    stitch((x + back) / 2, elbow[1] + 34, cloth[3], 0.8) +
    inked(cuff, sash[1], 10, ink, 2.2) +
    line(cuff, gold[3], 1.6)
  );
}

/** Three plates over the shoulder, the uppermost with the face of a beast. */
function pauldron({ metal, sash, lady }: HeroTraits): string {
  const plate = (y: number, fill: string) =>
    path(`M-27 ${y - 24}Q0 ${y - 44} 27 ${y - 24}L32 ${y + 8}Q0 ${y + 24} -30 ${y + 8}Z`, fill);
  const plates = [32, 18, 4].map(
    (y, i) =>
      plate(y, cel(i === 2 ? metal : [metal[1], metal[2]])) +
      line(`M-27 ${y + 6}Q0 ${y + 20} 29 ${y + 6}`, gold[2], 2.6),
  );
  return at(0, 0, plate(41, sash[1]) + plates.join('') + beastMask(0, -6, 0.72, sash[2]), lady ? 0.84 : 1);
}

export function arm(traits: HeroTraits, { elbow, hand, shows }: Arm): string {
  const { armour, cloth, metal, skin, lady } = traits;
  const wrist = between(elbow, hand, shows === 'sleeve' ? 1 : 0.74);
  if (armour === 'robe' || armour === 'silk') return sleeve(traits, elbow, wrist);
  const size = lady ? 17 : 22;
  const upper = armour === 'bare' ? cel(skins[skin]) : shaded(cloth);
  const bracer = (length: number) =>
    limb(length, size - 2, size - 8, cel([metal[1], metal[2]])) +
    line(`M${4 - size} 6H${size - 4}M${8 - size} ${length - 2}H${size - 8}`, gold[2], 4) +
    dot(0, length / 2, 4, gold[3], 'stroke-width="1.2"');
  const plated = armour !== 'bare' && armour !== 'fur';
  return (
    along(shoulder, elbow, (length) => limb(length, size + 2, size - 2, upper) + (plated ? pauldron(traits) : '')) +
    along(elbow, wrist, bracer)
  );
}

export function hand(traits: HeroTraits, { hand: place, shows }: Arm, lean = 0): string {
  if (shows) return shows === 'palm' ? palm(traits, place) : '';
  return fist(traits, place, lean > 90 ? lean - 180 : lean);
}
