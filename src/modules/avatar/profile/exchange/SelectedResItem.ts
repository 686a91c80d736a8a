import type { Pair } from '#common/cells/pairs.ts';
import { formatStock } from '#common/text/numbers.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { SelectedResItemSkin } from './SelectedResItemSkin.ts';

/** A thing to choose, and how many the player has. */
export class SelectedResItem extends rowOf(SelectedResItemSkin)<Pair> {
  protected override dataChanged(): void {
    this.itemIcon.update(this.data.k);
    this.numLb.text = formatStock(this.data.v);
  }

  protected override selectedChanged(): void {
    this.make();
    this.itemIcon.selectItem = this.chosenImg.visible = this.selected;
  }
}
