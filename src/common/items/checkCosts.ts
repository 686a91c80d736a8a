import { say } from '../tips/say.ts';
import { getMore } from './getMore.ts';
import { getItemCount } from './held.ts';
import { ItemConfig } from './ItemConfig.ts';

/** Whether the player can pay all costs. If not, he is told the first thing that he lacks, and led to where there is more. */
export function checkCosts(...costs: readonly (readonly [id: number, count: number])[]): boolean {
  // What only the server counts is NaN here, and never too little: that is for the server to refuse.
  const [missing] = costs.find(([id, count]) => getItemCount(id) < count) ?? [];
  if (missing === undefined) return true;
  say(1368, ItemConfig.getItemName(missing));
  getMore(missing);
  return false;
}
