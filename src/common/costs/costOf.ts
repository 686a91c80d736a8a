import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { formatStock } from '../text/numbers.ts';

/** What something costs of an item or a resource, as it is shown now. `except`: a device that does not pay for itself. */
export function costOf(id: number, amount: number, except?: string) {
  const owned = getItemCount(id, except);
  return {
    icon: ItemConfig.getItemIcon(id),
    need: formatStock(amount),
    owned,
    lacking: owned < amount,
  };
}
