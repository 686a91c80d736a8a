import { getMore } from '../items/getMore.ts';
import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { say } from '../tips/say.ts';
import type { CostRequest } from './costType.ts';

/** Of a price in items or resources: who has too little is told so, and led to where there is more. */
export function lacksItem({ item, cost }: Pick<CostRequest, 'item' | 'cost'>): boolean {
  // Not a number for what only the server counts: that is for the server to refuse.
  if (item === undefined || !(getItemCount(item) < Number(cost ?? 0))) return false;
  say(1368, ItemConfig.getItemName(item));
  getMore(item);
  return true;
}
