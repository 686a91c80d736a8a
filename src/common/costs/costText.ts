import { App } from '#framework/App.ts';
import { formatPurse } from '../text/numbers.ts';

/**
 * What the player has of a thing, below or behind what it takes: "of 50,000", and where that is too little "have 12". It is
 * written like the price: as `formatStock` does only beside one that is short, too.
 */
export function ownedText(needed: number, owned: number, format = formatPurse): string {
  if (owned <= 0) return App.tr('尚无');
  return owned < needed ? App.tr('现有{0}', format(owned)) : App.tr(3322, format(owned));
}

/** Markup: "20 of 5,000", or "20, have 12" with the price in red. */
export const costText = (needed: number, owned: number): string =>
  App.tr(owned >= needed ? 1351 : 1352, formatPurse(needed), ownedText(needed, owned));

/** The same without markup. */
export const costWords = (needed: number, owned: number): string =>
  `${formatPurse(needed)}${owned < needed ? ',' : ''} ${ownedText(needed, owned)}`;
