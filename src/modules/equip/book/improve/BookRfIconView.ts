import type { Pair } from '#common/cells/pairs.ts';
import { costText } from '#common/costs/costText.ts';
import { getItemCount } from '#common/items/held.ts';
import { namedIcon } from '#common/items/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

const BookRfIconSkin = skin(
  { width: 150, height: 170 },
  namedIcon('icon', { at: [0, 0, 150, 136], showNum: false, canTouch: true }),
  label('amountLb', { at: [0, 136, 150, 30], look: 'c b' }),
);

/** A material of a reform: how many the bag holds, and how many it takes. */
export class BookRfIconView extends rowOf(BookRfIconSkin)<Pair> {
  protected override dataChanged(): void {
    const { k: item, v: amount } = this.data;
    this.icon.update(item, amount);
    this.amountLb.markup = costText(amount, getItemCount(item));
  }
}
