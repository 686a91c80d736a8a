import { type Pair, str2kv, str2kv1 } from '../cells/pairs.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { sortedBy } from '../records/sortedBy.ts';

/** The shops of the modes: the server picks the goods, each can be bought once, and the player may have others picked. */

export interface Amount {
  readonly id: number;
  readonly c: number;
}

/** A row of a mode's table of goods. */
export interface OfferRow {
  readonly idx: number;
  readonly column: number;
  /** "30001:2" */
  readonly items: string;
  readonly cost: string;
}

export interface Good {
  readonly idx: number;
  readonly column: number;
  readonly item: Amount;
  readonly cost: Amount;
}

export interface Offer {
  readonly id: number;
  readonly good: Good;
  readonly hadBuy: boolean;
}

export function amountOf(cell: string): Amount {
  const { k: id, v: c } = str2kv1(cell);
  return { id, c };
}

export const amountsOf = (cell: string | undefined, separator = ';'): Amount[] =>
  str2kv(cell, separator).map(({ k: id, v: c }) => ({ id, c }));

export const goodOf = (row: OfferRow | undefined): Good | undefined =>
  row && { idx: row.idx, column: row.column, item: amountOf(row.items), cost: amountOf(row.cost) };

/** In the order of the shop: by column, the best things of a column first. Goods that no table knows are left out. */
export function offersOf(
  ids: readonly number[] = [],
  bought: readonly number[] = [],
  goodById: (id: number) => Good | undefined,
): Offer[] {
  const offers = ids.flatMap((id) => {
    const good = goodById(id);
    return good ? [{ id, good, hadBuy: bought.includes(id) }] : [];
  });
  const qualityOf = ({ good }: Offer) => ItemConfig.getItemData(good.item.id)?.quality ?? 0;
  return sortedBy(
    offers,
    ({ good }) => good.column,
    (offer) => -qualityOf(offer),
    ({ id }) => id,
  );
}

/** The price after so many purchases, where it rises with each. The last one of the list stays. */
export const priceAfter = (prices: readonly Amount[], times: number): Amount =>
  prices[Math.min(times, prices.length - 1)] ?? { id: 0, c: 0 };

/** For lists of rewards, whose entries are pairs. */
export const pairsOf = (amounts: readonly Amount[]): Pair[] => amounts.map(({ id: k, c: v }) => ({ k, v }));
