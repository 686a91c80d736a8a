import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { getResourcesStr } from '../text/amounts.ts';

/** What something costs of an item or a resource, as it is shown now. */
export function costOf(id: number, amount: number) {
  const owned = getItemCount(id);
  return {
    icon: ItemConfig.getItemIcon(id),
    need: getResourcesStr(amount),
    have: getResourcesStr(owned),
    lacking: owned < amount,
  };
}
