import { costText } from '#common/costs/costText.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import type { Need } from '../hero/rules/needs.ts';

const ItemConsumeSkin = skin(
  { width: 524, height: 84 },
  frame('ui/panel-light'),
  itemIcon('costIcon', { at: [12, 10, 64, 64] }),
  label('nameLb', { at: [90, 0, 230, 84], look: 'b' }),
  label('costLb', { at: [320, 0, 184, 84], look: 'r h' }),
);

interface Material extends Need {
  /** It was spent already: nothing is lacking, however little the player has now. */
  readonly isSpent?: boolean;
}

/** A material, and how much of what is needed the player has. */
class ItemConsumeView extends rowOf(ItemConsumeSkin)<Material> {
  protected override childrenCreated(): void {
    hearGains(this, () => this.dataChanged());
  }

  protected override dataChanged(): void {
    const { id, num, isSpent } = this.data;
    this.costIcon.update(id, '', true);
    const colour = nameColour(undefined, ItemConfig.getItemQuality(id), true);
    this.nameLb.textFlow = [{ text: ItemConfig.getItemName(id), colour }];
    this.costLb.markup = costText(num, getItemCount(id), isSpent);
  }
}

export const costList = rowGroup('costList', { row: ItemConsumeView, flow: 'column', gap: 6, width: 524 });
