import { ItemConfig } from '#common/items/ItemConfig.ts';
import { colouredName } from '#common/items/icons/nameColour.ts';
import { useItem } from '#common/items/useItem.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { ItemCount } from '../bag/messages.ts';
import { itemDetaiSkin } from './PackItemListSkin.ts';

/** Where the arrow stands below each column. */
const places = [56, 197, 338, 479] as const;

/** What an item is, below its row. */
export class PackItemDetaiView extends withSkin(Component, itemDetaiSkin) {
  itemVo: ItemCount | undefined;

  protected override childrenCreated(): void {
    this.useBtn.on('tap', () => this.onUseItem());
  }

  showItem(item: ItemCount | undefined, column: number): void {
    this.itemVo = item;
    if (!item) return;
    this.make();
    const { quality, desc = '', canuse } = ItemConfig.getItemData(item.id) ?? {};
    this.nameLB.textFlow = colouredName(ItemConfig.getItemName(item.id), quality);
    this.descLb.text = desc;
    this.arrowImg.left = places[column];
    this.useBtn.visible = canuse === 1;
  }

  onUseItem(): void {
    if (this.itemVo && this.itemVo.c > 0) useItem(this.itemVo.id);
  }
}
