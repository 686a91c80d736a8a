import type { Pair } from '#common/cells/pairs.ts';
import { getXPairs, listToObject, str2kv, sumListItem, toNumbers, toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { product } from '#common/text/decimals.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { Tables } from '#framework/start/content.ts';
import type { BookLevelRow, BookReformRow, BookRow, BookSetting, BookSlotRow } from './rows.ts';

/** Values by quality, then by level. */
type Ladders<Value> = Readonly<Record<number, Readonly<Record<number, Value>>>>;

const qualities = [1, 2, 3, 4, 5, 6, 7];

/** A value for each quality and each level up to `levels`; `next` may build on the one of the level below. */
function ladders<Value>(
  levels: number,
  next: (quality: number, level: number, below?: Value) => Value,
): Ladders<Value> {
  const climb = (quality: number) => {
    const values: Record<number, Value> = {};
    for (let level = 1; level <= levels; level++) values[level] = next(quality, level, values[level - 1]);
    return values;
  };
  return Object.fromEntries(qualities.map((quality) => [quality, climb(quality)]));
}

/** The tables of military books. */
export class BookConfig {
  static init: Settings<'book_init'> = {};
  static slot: Rows<BookSlotRow> = {};
  static base: Rows<BookRow> = {};
  static strprob: Rows<BookLevelRow> = {};
  static reform: Rows<BookReformRow> = {};
  static topLevel = 0;
  static topReform = 0;
  /** The items of one reform; of all reforms up to it; the silver of all strengthenings up to a level. */
  static reformOne: Ladders<readonly Pair[]> = {};
  static reformMap: Ladders<readonly Pair[]> = {};
  static strprobMap: Ladders<number> = {};
  /** Score weights of plain values and of shares, by attribute. */
  static vRadio: Readonly<Record<number, number>> = {};
  static pRadio: Readonly<Record<number, number>> = {};
  /** The part of its costs that the workshop gives back for a book. */
  private static refund = 0;

  static initConfig(tables: Tables): void {
    BookConfig.init = settingsOf(tables, 'book_init');
    BookConfig.slot = rowsOf(tables, 'book_slot');
    BookConfig.base = rowsOf(tables, 'book_base');
    BookConfig.strprob = rowsOf(tables, 'book_strprob');
    BookConfig.reform = rowsOf(tables, 'book_reform');
    BookConfig.refund = Number(settingsOf(tables, 'production_init').splitReturnBook?.value ?? 0);
    BookConfig.derive();
  }

  private static derive(): void {
    const { reform, strprob } = BookConfig;
    BookConfig.topLevel = Object.keys(strprob).length;
    BookConfig.topReform = Object.keys(reform).length;
    BookConfig.reformOne = ladders(BookConfig.topReform, (quality, level) =>
      toPairList(reform[level]?.[`requireditem${quality}`]),
    );
    BookConfig.reformMap = ladders<readonly Pair[]>(BookConfig.topReform, (quality, level, below = []) =>
      sumListItem([...below, ...(BookConfig.reformOne[quality]?.[level] ?? [])]),
    );
    BookConfig.strprobMap = ladders<number>(
      BookConfig.topLevel,
      (quality, level, below = 0) => below + Number(strprob[level]?.[`qua${quality}`] ?? 0),
    );
    BookConfig.vRadio = listToObject(toPairList(BookConfig.getInitText('valueRatio'), true));
    BookConfig.pRadio = listToObject(toPairList(BookConfig.getInitText('percentRatio'), true));
  }

  static getInitText = (name: BookSetting): string => String(BookConfig.init[name]?.value ?? '');
  static getInitNumber = (name: BookSetting): number => Number(BookConfig.getInitText(name));

  /** How many positions each kind of troops shows to a lord of that level. */
  static getSlotNumByAvatarLv = (level: number): number | undefined =>
    str2kv(BookConfig.getInitText('slotNum'), ',').findLast(({ k }) => k <= level)?.v;

  static getArmyByType = (kind: number): BookSlotRow | undefined =>
    Object.values(BookConfig.slot).find(({ type }) => type === kind);

  /** The lord level that opens a position, which is counted from 0 here. */
  static getSlotLevel = (kind: number, index: number): number | undefined =>
    toNumbers(BookConfig.getArmyByType(kind)?.levels, ';')[index];

  static getBookById = (id: number): BookRow | undefined => BookConfig.base[id];

  static getBookDataByPieceId = (piece: number): BookRow | undefined =>
    Object.values(BookConfig.base).find(({ pieceid }) => pieceid === piece);

  static getStrengDataByStLv = (level: number): BookLevelRow | undefined =>
    BookConfig.strprob[Math.min(level, BookConfig.topLevel)];

  /** What taking a book apart gives back of its strengthenings. */
  static getStrengCost(quality: number, level: number): Pair[] | undefined {
    const silver = BookConfig.strprobMap[quality]?.[level];
    return silver === undefined
      ? undefined
      : [{ k: ResourceConst.SILVER, v: Math.floor(product(BookConfig.refund, silver)) }];
  }

  /** What taking a book apart gives back of its reforms. */
  static getReformCost = (quality: number, reforms: number): readonly Pair[] | undefined =>
    getXPairs(BookConfig.reformMap[quality]?.[reforms], BookConfig.refund);
}
