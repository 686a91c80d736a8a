import { assign } from '#engine/assign.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { PackItemFrom } from '#framework/ids/PackItemFrom.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BookBtnType } from '#modules/equip/book/BookConst.ts';
import { BookUtil } from '#modules/equip/book/BookUtil.ts';
import type { BookVo } from '#modules/equip/book/BookVo.ts';
import { formatStock } from '../../text/numbers.ts';
import { ItemConfig } from '../ItemConfig.ts';
import type { NameColour } from './nameColour.ts';
import { showDetail } from './showDetail.ts';
import { ThingIcon } from './ThingIcon.ts';

/** One icon of a list. */
export interface IconEntry {
  readonly item: {
    readonly id: number;
    readonly c?: number;
    /** Words on the icon, such as a level. */
    readonly rl?: string | number;
    /** In the place of the count. */
    readonly booklv?: string | number;
  };
  readonly tabType?: PackItemTab;
  readonly color?: NameColour;
  /** A book's name, in the place of its usual one. */
  readonly name?: string;
  /** In the place of the item's count. */
  readonly c?: number;
  readonly isNew?: boolean;
  readonly selectedId?: number;
  readonly selected?: boolean;
  readonly showNum?: boolean;
  /** False: without the name. */
  readonly showMore?: boolean;
  readonly showName?: boolean;
  readonly showBg?: boolean;
  readonly scale?: number;
  /** Uid of the player's own book. */
  readonly uid?: number | string;
  readonly fromType?: PackItemFrom;
}

const { book, bookPiece, pack, normal, speedItem } = PackItemTab;

function showBook(book: BookVo | undefined, mode: BookBtnType): void {
  if (book) App.ViewManager.open(ViewConst.BookOperate, book, mode);
}

class EntryIcon extends ThingIcon {
  private entry: IconEntry | undefined;

  showEntry(entry: IconEntry): void {
    this.entry = entry;
    const { item, tabType, color, showNum = true, showMore = true, showName = showMore } = entry;
    const name = (tabType === book && entry.name) || ItemConfig.getItemName(item.id);
    this.showThing({ ...ItemConfig.getItemData(item.id), name }, color);
    this.write('level', item.rl);
    const count = entry.c ?? item.c;
    this.write('count', item.booklv ?? (count === undefined ? '' : formatStock(count)));
    this.setWordsVisible('count', showNum && item.c !== -1);
    this.show('shard', tabType === bookPiece && !BookUtil.isUniversalPiece(item.id));
    this.show('fresh', entry.isNew);
    this.show('chosen', entry.selected || entry.selectedId === item.id);
    // The ground would reach into the name below the icon.
    this.show('ground', entry.showBg && !showName);
    this.foot.visible = showName;
  }

  protected override tapped(): void {
    if (!this.entry) return;
    this.playTap();
    const { item, tabType, color: colour, fromType: from, uid = '' } = this.entry;
    if (tabType === speedItem) return;
    if (tabType === pack) showDetail(item.id, { isInBag: true, from, colour });
    else if (tabType === book) showBook(BookUtil.getOneBookByUid(String(uid)), BookBtnType.up);
    else if (tabType !== bookPiece) showDetail(item.id, tabType === normal ? { colour } : {});
    else if (BookUtil.isUniversalPiece(item.id)) App.ViewManager.open(ViewConst.BookPiece, item);
    else showBook(BookUtil.getOneBookByPieceId(item.id), BookBtnType.piece);
  }
}

/** Rows of items, of which each screen makes another use. */
export class ItemIconRenderer extends ItemRenderer<IconEntry> {
  private readonly icon = this.add(assign(new EntryIcon(), { left: 0, right: 0, top: 0, bottom: 0 }));

  protected override dataChanged(): void {
    this.scale = this.data.scale ?? 1;
    this.icon.showEntry(this.data);
  }
}
