import { toPair } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { type ExpeditionGood, PassGeneralConfig } from '../PassGeneralConfig.ts';

/** A ware of the expedition's shop. */
export interface ShopEntry {
  readonly id: number;
  readonly item: { readonly id: number; readonly c: number };
  readonly cost: { readonly id: number; readonly c: number };
  readonly buyMax: number;
  readonly soldOut: boolean;
  readonly good: ExpeditionGood;
}

const thing = (cell: string) => {
  const { k, v } = toPair(cell);
  return { id: k, c: v };
};

const inOrder = (entries: readonly ShopEntry[]): ShopEntry[] =>
  sortedBy(
    entries,
    ({ good }) => good.place,
    ({ item }) => -(ItemConfig.getItemQuality(item.id) ?? 0),
    ({ id }) => id,
  );

/** With what is on offer, and how often each was bought. */
export const entriesOf = (offers: readonly Reward[]): ShopEntry[] =>
  inOrder(
    offers.flatMap(({ k: id, v: bought }) => {
      const good = PassGeneralConfig.goods[id];
      if (!good) return [];
      const { buymax: buyMax } = good;
      return { id, item: thing(good.id), cost: thing(good.cost), buyMax, soldOut: bought >= buyMax, good };
    }),
  );

export const withPurchases = (entries: readonly ShopEntry[], purchases: readonly Reward[]): ShopEntry[] =>
  inOrder(
    entries.map((entry) => {
      const bought = purchases.find(({ k }) => k === entry.id);
      return bought ? { ...entry, soldOut: bought.v >= entry.buyMax } : entry;
    }),
  );
