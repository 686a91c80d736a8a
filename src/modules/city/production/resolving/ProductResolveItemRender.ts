import { DataIdKind } from '#common/items/DataIdKind.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commIcon } from '#common/items/nodes.ts';
import { boardName, shelfPlace } from '#common/lists/shelves.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { OwnedThing } from './ownedThings.ts';

export interface ThingCell extends OwnedThing {
  /** For a stack: how many have been chosen. */
  readonly chooseNum?: number;
}

/** Something that can be taken apart. Its list hears the taps. */
export class ProductResolveItemRender extends rowOf(shelfPlace(commIcon('icon', whole)))<ThingCell> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    this.nameLb.textFlow = boardName(this.data.id);
    this.showCount(0);
  }

  /** `asked`: how many the player is about to choose. */
  showCount(asked: number): void {
    const { id, uid, num, chooseNum = 0 } = this.data;
    const isItem = ItemConfig.getDataIdKind(id) === DataIdKind.ITEM;
    const c = isItem ? Math.max(0, num - chooseNum - asked) : 1;
    const own = isItem ? {} : { uid };
    this.icon.data = { item: { id, c }, ...own, showNum: isItem, showLeftIcon: true, hideEff: true };
  }
}

/** A chosen thing: smaller, and without its name. */
export class ChosenThing extends rowOf(skin({ width: 78, height: 78 }, commIcon('icon', whole)))<ThingCell> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    const { id, uid, chooseNum = 1 } = this.data;
    const isItem = ItemConfig.getDataIdKind(id) === DataIdKind.ITEM;
    const own = isItem ? {} : { uid };
    this.icon.data = { item: { id, c: chooseNum }, ...own, showNum: isItem, showLeftIcon: true, hideEff: true };
  }
}
