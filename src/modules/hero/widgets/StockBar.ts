import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { colouredName } from '#common/items/icons/nameColour.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import type { Need } from '../hero/rules/needs.ts';

const StockBarSkin = skin(
  { width: 376, height: 80 },
  itemIcon('costIcon', { at: [12, 10, 60, 60] }),
  label('nameLb', { at: [82, 8, 230, 28], look: 'night b s' }),
  progressBar('bar', { at: [80, 40, 232, 26], colour: 'gold' }),
  button('addBtn', { face: 'ui/sign-plus', at: [320, 16, 48, 48] }),
);

/** In the foot of a tab: how much of what is needed the player has. `addBtn` is for the way to more. */
class StockBar extends withSkin(Component, StockBarSkin) {
  show({ id, num }: Need): void {
    const held = getItemCount(id);
    this.costIcon.update(id, '', true);
    this.nameLb.textFlow = colouredName(ItemConfig.getItemName(id), ItemConfig.getItemQuality(id));
    assign(this.bar, { maximum: num, value: Math.min(held, num), label: `${formatStock(held)}/${formatStock(num)}` });
  }
}

export const stockBar = leaf(StockBar);
