/*
 * Works out what a book is worth from its table row, its level and its reforms. `bookBonuses`
 * gives the attributes, `figuresOf` adds a score to them, and `bookRecord` joins both with a look
 * at the next level and the next reform. Nothing here changes a book, so previews can be made from
 * altered copies.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import type { BookArmy } from '#modules/equip/book/BookConst.ts';
import type { Weights } from '#modules/equip/book/BookRules.ts';
import { scoreOf } from '#modules/equip/book/BookRules.ts';
import type { BookFigures } from '#modules/equip/book/messages.ts';
import type { BookRow } from '#modules/equip/book/rows.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { bookId } from '#resource/tables/src/ids/gear.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs, type Tables } from '../../core/Tables.ts';

export interface Book {
  readonly u: string;
  /** Its row in `book_base`. */
  readonly tid: number;
  /**
   * The level and the number of reforms both count from 0, which is a new book.
   */
  lv: number;
  re: number;
  isEquipped: boolean;
}

/** Shares of a new book's values that each level and each reform add. */
const [perLevel, perReform] = [0.15, 0.15];

export const bookRow = (tables: Tables, id: number): BookRow =>
  (tables.row('book_base', id) as BookRow | undefined) ?? refuse(Reason.unknown);

export function bookBonuses(tables: Tables, { tid, lv, re }: Omit<Book, 'u'>): AttrValue[] {
  const { attrtypes, initvalue } = bookRow(tables, tid);
  const values = toNumbers(initvalue, ';');
  // The shares are added, not compounded: level 3 with one reform gives 1 + 0.45 + 0.15 = 1.6, so
  // a first value of 10 becomes 16.
  const factor = sum(1, product(perLevel, lv), product(perReform, re));
  // The values follow the order of `attrtypes`; where one is missing, the attribute counts 0. A
  // type other than `VAL` is told as a percentage.
  return pairs(attrtypes).map(([attr, type], at) => {
    const value = product(values[at] ?? 0, factor);
    return {
      attr,
      // There are no parts of soldiers.
      value: attr === AttrIds.TROOPS ? Math.round(value) : value,
      type: type === AttrType.VAL ? AttrType.VAL : AttrType.PERCENT,
    };
  });
}

/** Score weights for gear that has none of its own. */
export function weightsOf(tables: Tables): Weights {
  const of = (name: Setting<'book_init'>) => Object.fromEntries(tables.pairs('book_init', name, 'value'));
  return { vRadio: of('valueRatio'), pRadio: of('percentRatio') };
}

function figuresOf(tables: Tables, book: Book): BookFigures {
  const att = bookBonuses(tables, book).map(({ attr, value }) => ({ id: attr, val: value }));
  return {
    att,
    sc: scoreOf(
      bookRow(tables, book.tid).attrtypes,
      att.map(({ val }) => val),
      weightsOf(tables),
    ),
  };
}

/**
 * `sp` shows the book one level higher with the same reforms, `rp` one reform further at the same
 * level. At the top there is no next row, and the key is left out.
 */
export function bookRecord(tables: Tables, book: Book) {
  const { u: uid, tid, lv, re } = book;
  return {
    uid,
    tid,
    lv,
    re,
    eq: Number(book.isEquipped),
    ...figuresOf(tables, book),
    ...(tables.row('book_strprob', lv + 1) && { sp: { ...figuresOf(tables, { ...book, lv: lv + 1 }), lv: lv + 1 } }),
    ...(tables.row('book_reform', re + 1) && { rp: { ...figuresOf(tables, { ...book, re: re + 1 }), re: re + 1 } }),
  };
}

/** The books with which a lord begins. They leave him a position to fill, something better to equip, and something to improve. */
export function startingBooks({ situation }: Lord): Omit<Book, 'u'>[] {
  if (situation === 'new') return [];
  // Gives the books of the positions from 1 up to `positions`. Those with a level are equipped,
  // those of level 0 lie in the bag.
  const shelf = (kind: BookArmy, positions: number, quality: 2 | 3 | 4 | 5 | 6, lv = 0, re = 0) =>
    ([1, 2, 3, 4, 5, 6] as const)
      .slice(0, positions)
      .map((position) => ({ tid: bookId(kind, position, quality), lv, re, isEquipped: lv > 0 }));
  // Nine books, four of them equipped. The first kind wears quality 2 in its positions 1 to 3, and
  // has one of quality 4 for position 1 in the bag.
  if (situation !== 'rich')
    return [...shelf(1, 3, 2, 3, 1), ...shelf(2, 1, 3, 1), ...shelf(1, 1, 4), ...shelf(2, 2, 2), ...shelf(3, 2, 2)];
  return [
    ...shelf(1, 6, 5, 12, 6),
    ...shelf(2, 6, 6, 16, 9),
    ...shelf(3, 4, 4, 8, 3),
    ...shelf(1, 2, 6),
    ...shelf(4, 6, 4),
  ];
}
