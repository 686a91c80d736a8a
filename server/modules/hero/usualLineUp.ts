import type { Lord } from '../../core/Lord.ts';
import { allHeroes, sheetOf } from './heroes.ts';

/** Six of his best, as `position:hero;…`, for a lord who has ruled for a while. */
export function usualLineUp(lord: Lord): string {
  const best = allHeroes(lord).sort((a, b) => sheetOf(lord, b).score - sheetOf(lord, a).score);
  const isFront = ({ id }: { readonly id: number }) => lord.tables.number('hero_info', id, 'kind') <= 2;
  const rows = [best.filter(isFront).slice(0, 3), best.filter((hero) => !isFront(hero)).slice(0, 3)];
  return rows.flatMap((row, back) => row.map(({ id }, at) => `${back * 3 + at + 1}:${id}`)).join(';');
}
