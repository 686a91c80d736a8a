import { say } from '../tips/say.ts';
import { getMore } from './getMore.ts';
import { getItemCount } from './held.ts';
import { ItemConfig } from './ItemConfig.ts';

/** Whether the player has all of that. If not, he is told what he lacks first, and led to where there is more. */
export function checkCosts(...costs: readonly (readonly [id: number, count: number])[]): boolean {
  // Not a number for what only the server counts: that is for the server to refuse.
  const [missing] = costs.find(([id, count]) => getItemCount(id) < count) ?? [];
  if (missing === undefined) return true;
  say(1368, ItemConfig.getItemName(missing));
  getMore(missing);
  return false;
}
