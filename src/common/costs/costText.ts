import { App } from '#framework/App.ts';
import { formatPurse, formatStock } from '../text/numbers.ts';

/** What the player has of a thing, behind what it takes: "of 5,000"; where that is too little "have 12", or "have none". */
export function ownedText(needed: number, owned: number): string {
  if (owned >= needed) return App.tr(3322, formatStock(owned));
  return owned > 0 ? App.tr('现有{0}', formatStock(owned)) : App.tr('尚无');
}

/** Markup: "20 of 5,000", or "20, have 12" with the price in red. */
export const costText = (needed: number, owned: number): string =>
  App.tr(owned >= needed ? 1351 : 1352, formatPurse(needed), ownedText(needed, owned));
