import type { Amount } from '#common/goods/offers.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

const PacaleGiftItemSkin = skin(
  { width: 258, height: 80 },
  rowPanel({}),
  itemIcon('_item', { at: [10, 8, 64, 64], showNum: false }),
  label('_nameLb', { at: [84, 12, 166, 28], look: 'b s' }),
  label('_numLb', { at: [84, 40, 166, 26], look: 's muted' }),
);

/** One thing of a pack. */
export class PalaceGiftItem extends rowOf(PacaleGiftItemSkin)<Amount> {
  protected override dataChanged(): void {
    const { id, c } = this.data;
    this._nameLb.text = ItemConfig.getItemName(id);
    this._numLb.text = `×${formatCount(c)}`;
    this._item.update(id, c);
  }
}
