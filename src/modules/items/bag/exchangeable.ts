import { type Pair, toNumbers } from '#common/cells/pairs.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';

/** Pieces of heroes for which those of this hero can be exchanged: of as many stars and of the same troops. */
export function piecesLike(hero: number, countOf: (piece: number) => number): Pair[] {
  const given = HeroConfig.getInfo(hero);
  if (!given) return [];
  const hidden = toNumbers(HeroConfig.getInitValueByKey('hide'));
  return Object.values(HeroConfig.info)
    .filter(({ id, star, kind }) => id !== hero && star === given.star && kind === given.kind)
    .filter(({ id, pieceid }) => !hidden.includes(pieceid) && !HeroConfig.getIsHeroPieceExChange(id))
    .map(({ pieceid }) => ({ k: pieceid, v: countOf(pieceid) }))
    .filter(({ v }) => v !== 0)
    .sort((a, b) => a.k - b.k);
}
