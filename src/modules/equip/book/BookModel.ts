import { ItemConfig } from '#common/items/ItemConfig.ts';
import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Messages } from '#framework/net/Messages.ts';
import { BookConfig } from './BookConfig.ts';
import { BookCategory } from './BookConst.ts';
import { BookUtil, watchedPositions } from './BookUtil.ts';
import { BookVo } from './BookVo.ts';
import type { BookRecord, EquippedList, EquippedLists } from './messages.ts';

/** A stack of pieces, as the storage lists it. */
export interface PieceEntry {
  /** The item. */
  readonly tid: number;
  readonly c: number;
  readonly showNum: true;
}

const listKeys = ['in', 'so', 'ar', 'sc'] as const;

const bestFirst = (a: BookVo, b: BookVo) => b.quality - a.quality || b.lv - a.lv || b.re - a.re || b.tid - a.tid;

/** The player's military books. */
export class BookModel extends BaseModel {
  /** In the order in which they came. */
  bs: BookVo[] = [];
  readonly bookDict = new Map<string, BookVo>();
  unEquipBook: BookVo[] = [];
  /** By kind index; nothing for a kind without books. */
  readonly eqBook: (BookVo[] | undefined)[] = [undefined, undefined, undefined, undefined];
  /** The books of which the bag held pieces when the storage listed them last. */
  piece: readonly BookVo[] = [];
  /** 1 if the last strengthening succeeded. */
  isSuc = 0;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(
      ViewConst.BookMain,
      ViewConst.Book,
      ViewConst.BookStorage,
      ViewConst.BookOperate,
      ViewConst.BookStrengReform,
      ViewConst.BookStreng,
      ViewConst.BookReform,
      ViewConst.HomeBase,
      ViewConst.ProductResloveMainView,
      ViewConst.HomeHead,
      ViewConst.OverView,
    );
  }

  // ---- what the server tells ----

  refreshData(load: Messages['BOOK_LOAD_RES']): void {
    this.refreshBookList(load.bs);
    this.refreshEquipBookList(load);
  }

  refreshBookList(records: readonly BookRecord[] | undefined): void {
    if (!records) return;
    for (const record of records) this.refreshBook(record);
    this.refreshUnBookList();
  }

  refreshBook(record: BookRecord): void {
    const row = BookConfig.getBookById(record.tid);
    if (row && !this.bookDict.has(record.uid)) {
      const book = new BookVo(row);
      this.bookDict.set(record.uid, book);
      this.bs.push(book);
    }
    this.bookDict.get(record.uid)?.refreshItemDataByService(record);
  }

  refreshUnBookList(): void {
    this.unEquipBook = this.bs.filter(({ eq }) => !eq);
  }

  /** A kind that is left out keeps its list. */
  refreshEquipBookList(lists: EquippedLists): void {
    for (const [kindIndex, key] of listKeys.entries()) {
      const list = lists[key];
      if (list) this.eqBook[kindIndex] = this.getCurBookList(list);
    }
  }

  getCurBookList(list: EquippedList): BookVo[] | undefined {
    return list.length > 0 ? list.flatMap(({ v }) => this.bookDict.get(v) ?? []) : undefined;
  }

  /** A kind of troops has these books equipped now, and no others. */
  refreshListState(list: EquippedList, kind: number): void {
    const equipped = this.getCurBookList(list);
    this.eqBook[kind - 1] = equipped;
    for (const book of this.bs) if (book.arms === kind) book.eq = 0;
    for (const book of equipped ?? []) book.eq = 1;
    this.refreshUnBookList();
  }

  removeBook(uids: readonly string[]): void {
    for (const uid of uids) this.removeBookByUid(uid);
  }

  removeBookByUid(uid: string): void {
    this.bookDict.delete(uid);
    this.bs = this.bs.filter((book) => book.uid !== uid);
    this.unEquipBook = this.unEquipBook.filter((book) => book.uid !== uid);
  }

  // ---- what screens ask ----

  getBookDataByUid = (uid: string): BookVo | undefined => this.bookDict.get(uid);
  getFreeBookByUid = (uid: string): BookVo | undefined => this.unEquipBook.find((book) => book.uid === uid);

  getTypeBookListByArmy = (kind: number, position: number): BookVo[] =>
    this.bs.filter((book) => book.arms === kind && book.position === position);

  getBookListByKind(tab: BookCategory): (BookVo | PieceEntry)[] {
    return tab === BookCategory.BookStop ? [...this.unEquipBook.sort(bestFirst)] : this.listPieces();
  }

  private listPieces(): PieceEntry[] {
    const items = modelOf(ControllerConst.Pack)?.getBookPieceList() ?? [];
    this.piece = items.flatMap(({ id }) => BookConfig.getBookDataByPieceId(id) ?? []).map((row) => new BookVo(row));
    const rank = (id: number) =>
      BookUtil.isUniversalPiece(id) ? Number.MAX_SAFE_INTEGER : (ItemConfig.getItemData(id)?.quality ?? 0);
    return items
      .toSorted((a, b) => rank(b.id) - rank(a.id) || b.id - a.id)
      .map(({ id, c }) => ({ tid: id, c, showNum: true }));
  }

  getBookScoreByKind = (kindIndex: number): number =>
    (this.eqBook[kindIndex] ?? []).reduce((score, { eq, sc }) => (eq ? score + sc : score), 0);

  hasRed = (kindIndex: number): boolean => watchedPositions.some((index) => BookUtil.needsAttention(kindIndex, index));
}

registerClass('BookModel', BookModel);
