import type { Pair } from '#common/cells/pairs.ts';
import { toNumbers, toPairList } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import { getAttrFineStr } from '#common/text/attributes.ts';
import { product, sum } from '#common/text/decimals.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { AttrVo } from '../attributes/AttrVo.ts';
import { typedAttr } from '../attributes/typedAttr.ts';
import { BookConfig } from './BookConfig.ts';
import { bookArmies } from './BookConst.ts';
import { scoreOf } from './BookRules.ts';
import { BookVo } from './BookVo.ts';
import type { BookRow } from './rows.ts';

const books = () => modelOf(ControllerConst.Book);
const lordLevel = () => modelOf(ControllerConst.Avatar)?.getLv() ?? 0;
const equipped = (): BookVo[] => books()?.eqBook.flatMap((list) => list ?? []) ?? [];
const standsOpen = ({ arms, position }: BookVo) => !BookUtil.isSlotLock(arms, position - 1);

/** Red dots and bubbles look at these positions only, however many a kind shows. */
export const watchedPositions: readonly number[] = [0, 1, 2, 3];
/** The tutorial recommends reforms for books of this quality. */
const qualityToReform = 4;

/** The rules of military books. A `kind` and a `position` count from 1, a `kindIndex` and an `index` from 0. */
export class BookUtil {
  /** Aid items chosen for the next strengthening. */
  static useTnum = 0;

  // ---- finding books ----

  static getArmyByKind = (kind: number) => BookConfig.getArmyByType(kind);
  static getArmyNameByKind = (kind: number): string => BookConfig.getArmyByType(kind)?.name ?? '';

  /** The level that opens a position; 0 once it is open. */
  static isSlotLock(kind: number, index: number): number {
    const level = BookConfig.getSlotLevel(kind, index) ?? 0;
    return level > lordLevel() ? level : 0;
  }

  /** The template that stands for an empty position. */
  static getBookInitIconByArmyAndPos = (kind: number, position: number): BookRow | undefined =>
    Object.values(BookConfig.base).find((row) => row.arms === kind && row.position === position);

  /** By its power; of two equal ones the one that is equipped. */
  static getBestBookByArmyAndPos(kindIndex: number, index: number): BookVo | undefined {
    const owned = books()?.getTypeBookListByArmy(kindIndex + 1, index + 1) ?? [];
    return owned.sort((a, b) => b.sc - a.sc || b.eq - a.eq)[0];
  }

  static getEquipBookByArmyAndPos = (kind: number, position: number): BookVo | undefined =>
    books()
      ?.getTypeBookListByArmy(kind, position)
      .find(({ eq }) => eq === 1);

  static getOneBookByUid = (uid: string): BookVo | undefined => books()?.getBookDataByUid(uid);

  /** The book that a piece makes, also before the storage has listed it. */
  static getOneBookByPieceId(piece: number): BookVo | undefined {
    const row = BookConfig.getBookDataByPieceId(piece);
    return books()?.piece.find(({ pId }) => pId === piece) ?? (row && new BookVo(row));
  }

  static isUniversalPiece = (item: number): boolean => item === BookConfig.getInitNumber('universalPiece');
  static isStorageFull = (): boolean => (books()?.unEquipBook.length ?? 0) >= BookConfig.getInitNumber('bookNum');

  // ---- strengthening and reform ----

  static getStCostByQuality = (level: number, quality: number): number =>
    Number(BookConfig.getStrengDataByStLv(level)?.[`qua${quality}`] ?? 0);
  static getStRadioByQuality = (level: number, quality: number): number =>
    Number(BookConfig.getStrengDataByStLv(level)?.[`quart${quality}`] ?? 0);

  /** Silver for the next strengthening. */
  static getStCost = ({ sil, lv, quality }: BookVo): number =>
    product(sil, BookUtil.getStCostByQuality(lv + 1, quality));

  static canStBook = (book: BookVo): boolean =>
    lordLevel() > book.lv &&
    book.lv < BookConfig.topLevel &&
    BookUtil.getStCost(book) <= getItemCount(ResourceConst.SILVER);

  static getReformItems = ({ quality, re }: BookVo): readonly Pair[] | undefined =>
    BookConfig.reformOne[quality]?.[re + 1];

  /** The first item of which the bag holds too little, or 0. */
  static ishasNoItem = (items: readonly Pair[] | undefined): number =>
    items?.find(({ k, v }) => getItemCount(k) < v)?.k ?? 0;
  static hasAllItem = (items: readonly Pair[] | undefined): boolean =>
    Boolean(items?.length) && !BookUtil.ishasNoItem(items);
  static canRfBook = (book: BookVo): boolean => Boolean(book.rp) && BookUtil.hasAllItem(BookUtil.getReformItems(book));

  /** Percent of its cost that a failed try gives back while the discount event runs. */
  static isFosterActOpen(): number | undefined {
    const event = modelOf(ControllerConst.FosterAct);
    return event?.isRunning ? product(100, Number(event.actData?.otherParam)) : undefined;
  }

  // ---- red dots and bubbles ----

  /** Whether something can be done at a position: a book can be equipped or replaced, strengthened or reformed. */
  static needsAttention(kindIndex: number, index: number): boolean {
    const best = BookUtil.getBestBookByArmyAndPos(kindIndex, index);
    if (!best || BookUtil.isSlotLock(kindIndex + 1, index)) return false;
    if (best !== BookUtil.getEquipBookByArmyAndPos(kindIndex + 1, index + 1)) return true;
    const items = BookConfig.reformOne[best.quality]?.[best.rp ? best.re + 1 : best.re];
    return BookUtil.canStBook(best) || (best.re < BookConfig.topReform && BookUtil.hasAllItem(items));
  }

  static existEquipBook = (): boolean =>
    bookArmies.some((kind) =>
      watchedPositions.some((index) => {
        const best = BookUtil.getBestBookByArmyAndPos(kind - 1, index);
        return best && !best.eq && standsOpen(best);
      }),
    );

  static canStrengBook = (): boolean => equipped().filter(standsOpen).some(BookUtil.canStBook);
  static canReformBook = (): boolean => equipped().filter(standsOpen).some(BookUtil.canRfBook);
  static isEquipedCanStrength = (): boolean => equipped().some(BookUtil.canStBook);
  static isEquipedCanReform = (): boolean =>
    equipped().some((book) => book.quality === qualityToReform && BookUtil.canRfBook(book));

  // ---- attributes ----

  static getAttr = (attrtypes: string): Pair[] => toPairList(attrtypes, true);
  static getScore = ({ attrtypes, initvalue }: BookRow): number =>
    Math.round(scoreOf(attrtypes, toNumbers(initvalue, ';'), BookConfig));

  static allArmyAttrsByArmy(kindIndex: number): AttrVo[] | undefined {
    const list = books()?.eqBook[kindIndex];
    return list && BookUtil.getOneBookAttrs(list);
  }

  static getOneBookAttrs = (list: readonly BookVo[]): AttrVo[] =>
    [...BookUtil.sumBookAttr(list.flatMap(({ attrBase }) => attrBase))]
      .sort(([a], [b]) => a - b)
      .flatMap(([id, { value, attrType }]) => typedAttr(id, value, attrType) ?? []);

  static sumBookAttr(attributes: readonly AttrVo[]): Map<number, Pick<AttrVo, 'value' | 'attrType'>> {
    const sums = new Map<number, Pick<AttrVo, 'value' | 'attrType'>>();
    for (const { id, value, attrType } of attributes)
      sums.set(id, { value: sum(sums.get(id)?.value ?? 0, value), attrType });
    return sums;
  }

  static getBookAttrValStr = getAttrFineStr;
}
