import { type Pair, toNumbers } from '#common/cells/pairs.ts';
import { awaited } from '#modules/awaited.ts';

/** Pieces of heroes for which those of this hero can be exchanged: of as many stars and of the same troops. */
export function piecesLike(hero: number, countOf: (piece: number) => number): Pair[] {
  const heroes = awaited.HeroConfig;
  const given = heroes?.info?.[hero];
  if (!heroes?.info || !given) return [];
  const hidden = toNumbers(heroes.getInitValueByKey('hide'));
  return Object.values(heroes.info)
    .filter(({ id, star, kind }) => id !== hero && star === given.star && kind === given.kind)
    .filter(({ id, pieceid }) => !hidden.includes(pieceid) && !heroes.getIsHeroPieceExChange(id))
    .map(({ pieceid }) => ({ k: pieceid, v: countOf(pieceid) }))
    .filter(({ v }) => v !== 0)
    .sort((a, b) => a.k - b.k);
}
