import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { formatStock } from '../text/numbers.ts';

/** What something costs of an item or a resource, as it is shown now. */
export function costOf(id: number, amount: number, written = formatStock) {
  const owned = getItemCount(id);
  return {
    icon: ItemConfig.getItemIcon(id),
    need: written(amount),
    have: written(owned),
    lacking: owned < amount,
  };
}
