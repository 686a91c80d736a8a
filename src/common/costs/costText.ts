import { App } from '#framework/App.ts';
import { formatPurse, formatStock } from '../text/numbers.ts';

/** What the player has of a thing, below what it takes: "of 5,000", or "have none". */
export const ofOwned = (owned: number): string => (owned > 0 ? App.tr(3322, formatStock(owned)) : App.tr('尚无'));

/** The same behind it, in one line: there it says "have 12" where that is too little. */
export const ownedText = (needed: number, owned: number): string =>
  owned > 0 && owned < needed ? App.tr('现有{0}', formatStock(owned)) : ofOwned(owned);

/** Markup: "20 of 5,000", or "20, have 12" with the price in red. */
export const costText = (needed: number, owned: number): string =>
  App.tr(owned >= needed ? 1351 : 1352, formatPurse(needed), ownedText(needed, owned));

/** The same without markup. */
export const costWords = (needed: number, owned: number): string =>
  `${formatPurse(needed)}${owned < needed ? ',' : ''} ${ownedText(needed, owned)}`;
