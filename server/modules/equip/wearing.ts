import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { allHeroes, changed, heroOf } from '../hero/heroes.ts';

/** Tells the client what the gear of these heroes has made of them; 0 stands for nobody. */
export function refit(lord: Lord, ...wearers: readonly number[]): void {
  const records = [...new Set(wearers)].filter(Boolean).map((id) => changed(lord, heroOf(lord, id)));
  if (records.length > 0) lord.change('uh', records);
}

/** The same for gear that raises every hero. */
export const refitAll = (lord: Lord): void => refit(lord, ...allHeroes(lord).map(({ id }) => id));

/** Gives a hero the piece in the place of his rival pieces. Returns all pieces that have changed. */
export function putOn<Piece extends { w: number }>(
  lord: Lord,
  piece: Piece,
  hero: number,
  rivals: readonly Piece[],
): Piece[] {
  const before = piece.w;
  const replaced = rivals.filter((rival) => rival !== piece && rival.w === hero);
  for (const rival of replaced) rival.w = 0;
  piece.w = hero;
  refit(lord, before, hero);
  return [piece, ...replaced];
}

export function takeOff<Piece extends { w: number }>(lord: Lord, piece: Piece): Piece[] {
  const before = piece.w || refuse(Reason.alreadyDone);
  piece.w = 0;
  refit(lord, before);
  return [piece];
}
