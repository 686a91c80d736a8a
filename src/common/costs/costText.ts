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

/** Markup: "20 of 5,000", or "20, have 12" with the price in red, unless it was paid already. */
export function costText(needed: number, owned: number, isPaid = false): string {
  const isShort = owned < needed;
  const price = formatPurse(needed);
  return App.tr(isShort && !isPaid ? 1352 : 1351, isShort && isPaid ? `${price},` : price, ownedText(needed, owned));
}

/** The same without markup. */
export const costWords = (needed: number, owned: number): string =>
  `${formatPurse(needed)}${owned < needed ? ',' : ''} ${ownedText(needed, owned)}`;
