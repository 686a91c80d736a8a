import { App } from '#framework/App.ts';
import { formatPurse, formatStock } from '../text/numbers.ts';

/** What the player has of a thing, behind what it takes: "of 5,000", or "none yet". */
export const ownedText = (owned: number): string => (owned > 0 ? App.tr(3322, formatStock(owned)) : App.tr('尚无'));

/** Markup: "20 of 5,000", red where the player has too little. */
export const costText = (needed: number, owned: number): string =>
  App.tr(owned >= needed ? 1351 : 1352, formatPurse(needed), ownedText(owned));
