/*
 * Turns the shop's wire entries, `k` for the ware and `v` for how often it was bought, into
 * offers, and later marks in them what has been sold out since.
 */
import { amountOf, type Good, type Offer, offersOf } from '#common/goods/offers.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { PassGeneralConfig } from '../PassGeneralConfig.ts';

function goodById(idx: number): Good | undefined {
  // An index that the table lacks gives undefined instead of a good.
  const row = PassGeneralConfig.goods[idx];
  return row && { idx, column: row.place, item: amountOf(row.id), cost: amountOf(row.cost) };
}

/**
 * With `buymax` 3, the third purchase sells it out. A ware without a limit in the table counts as
 * sold out from the start, as 0 >= 0.
 */
const isSoldOut = ({ k, v }: Reward): boolean => v >= (PassGeneralConfig.goods[k]?.buymax ?? 0);

/** The wares on offer, with how often each was bought. */
export const entriesOf = (offers: readonly Reward[]): Offer[] =>
  offersOf(
    offers.map(({ k }) => k),
    offers.filter(isSoldOut).map(({ k }) => k),
    goodById,
  );

export const withPurchases = (offers: readonly Offer[], purchases: readonly Reward[]): Offer[] =>
  offers.map((offer) => {
    // Purchases may name just some of the wares; the other offers are passed on as they are.
    const bought = purchases.find(({ k }) => k === offer.id);
    return bought ? { ...offer, hadBuy: isSoldOut(bought) } : offer;
  });
