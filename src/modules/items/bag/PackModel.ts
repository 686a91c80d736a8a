import { ItemConfig } from '../../../common/items/ItemConfig.ts';
import { registerClass } from '../../../engine/classes.ts';
import { BaseModel } from '../../../framework/BaseModel.ts';
import type { MessageBody } from '../../../framework/net/Messages.ts';
import type { ItemCount } from './messages.ts';

/** What the player holds. Lists hand out the bag's own entries, so that a count is always the present one. */
export class PackModel extends BaseModel {
  /** Absent until the bag is loaded. */
  packData: MessageBody<'ITEM_LOAD_DATA_RES'> | undefined;
  /** The same entries by their ids: counts are asked for hundreds of times a screen. */
  private readonly entries = new Map<number, ItemCount>();
  /** How many of each item came since the player last looked. */
  readonly newItems = new Map<number, number>();

  notify(message?: number | string): void {
    this.notifyView(this, message);
  }

  doLoadData(bag: MessageBody<'ITEM_LOAD_DATA_RES'>): void {
    this.newItems.clear();
    this.packData = bag;
    this.entries.clear();
    for (const entry of bag.item) this.entries.set(entry.id, entry);
  }

  /** Takes new totals, as every gain and loss in any module brings them. */
  refreshItemsData(totals: readonly ItemCount[]): void {
    const list = this.packData?.item;
    if (!list) return;
    for (const { id, c } of totals) {
      const entry = this.entries.get(id);
      const more = c - (entry?.c ?? 0);
      if (more > 0) this.addNewItem(id, more);
      else this.removeNewItem(id);
      if (c === 0) {
        if (entry) list.splice(list.indexOf(entry), 1);
        this.entries.delete(id);
      } else if (entry) entry.c = c;
      else {
        const added = { id, c };
        list.push(added);
        this.entries.set(id, added);
      }
    }
  }

  getItemCount(id: number | string): number {
    return this.entries.get(Number(id))?.c ?? 0;
  }

  /** Only items that the bag lists are marked. */
  addNewItem(id: number, count: number): void {
    if (ItemConfig.base[id]?.isshow === 1) this.newItems.set(id, (this.newItems.get(id) ?? 0) + count);
  }

  removeNewItem(id: number): void {
    this.newItems.delete(id);
  }

  isItemNew(id: number): boolean {
    return this.newItems.has(id);
  }
}

registerClass('PackModel', PackModel);
