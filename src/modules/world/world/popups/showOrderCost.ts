import { toPair } from '#common/cells/pairs.ts';
import { costWords } from '#common/costs/costText.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';

/** Shows what so many marches cost ("24:4" each), and what the player has. Gives the item, and whether he has enough. */
export function showOrderCost(icon: Image, label: Label, cost: string, times = 1): [item: number, isEnough: boolean] {
  const { k: item, v: count } = toPair(cost);
  const [owned, needed] = [getItemCount(item), count * times];
  icon.source = ItemConfig.getItemIcon(item) ?? '';
  label.textFlow = StringUtils.formatTextFlow(App.tr(owned >= needed ? 1417 : 1420, costWords(needed, owned)));
  return [item, owned >= needed];
}
