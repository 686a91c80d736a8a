import { sortedBy } from '#common/records/sortedBy.ts';
import type { SaleGood } from './messages.ts';

/** A good with how often it was bought. */
export interface SoldGood extends SaleGood {
  readonly buyTimes: number;
}

/** The goods with one discount. */
export interface SaleGroup {
  readonly height: number;
  readonly itemData: { readonly dis: number; readonly conf: readonly SoldGood[] };
}

export const inLine = 3;
/** Height of a group with one line, and of each further line. */
const [first, further] = [304, 258];

/** What keeps most of its price comes first. */
export function groupsOf(goods: readonly SoldGood[]): SaleGroup[] {
  const discounts = [...new Set(goods.map(({ discount }) => discount))];
  return sortedBy(discounts, (dis) => -dis).map((dis) => {
    const conf = goods.filter(({ discount }) => discount === dis);
    return { height: first + further * (Math.ceil(conf.length / inLine) - 1), itemData: { dis, conf } };
  });
}
