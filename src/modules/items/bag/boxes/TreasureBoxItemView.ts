import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { TreasureBoxItemViewSkin } from './TreasureBoxSkin.ts';

export interface BoxOption {
  /** The thing, and how many of it one box gives. */
  readonly item: Drop;
  readonly selecte: boolean;
}

/** One of the things among which the player chooses. */
export class TreasureBoxItemView extends rowOf(TreasureBoxItemViewSkin)<BoxOption> {
  protected override dataChanged(): void {
    const { item, selecte } = this.data;
    this.icon.data = { item, showNum: true };
    this.nameLb.text = ItemConfig.getItemName(item.id);
    this.descLb.text = ItemConfig.getItemData(item.id)?.desc ?? '';
    this.selectImg.visible = selecte;
  }
}
