import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { PackCategory } from '#framework/ids/PackCategory.ts';

export interface Offer {
  readonly id: number;
  readonly name: string;
  /** How many come at once, and what these cost in coins. */
  readonly count: number;
  readonly price: number;
}

/** What is sold of a kind of things, one by one and by the dozen. */
export const offersOf = (category: PackCategory, search: string): readonly Offer[] =>
  Object.values(ItemConfig.base)
    .filter(
      (item) => item.category === category && item.price && item.name.toLowerCase().includes(search.toLowerCase()),
    )
    .flatMap(({ id, name, price = 0 }) => [1, 12].map((count) => ({ id, name, count, price: price * count })));
