import { splitMuilt, toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import { isReached } from '#modules/avatar/profile/config/unlocks.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

export interface StageRow {
  readonly id: number;
  readonly chapterid: number;
  readonly name: string;
  /** Also the number of the monster whose picture the stage shows. */
  readonly hero: number;
  readonly desc: string;
  /** Items that it may bring, "30001;30002". */
  readonly show: string | number;
  /** The group of monsters. */
  readonly monsters: number;
}

export interface DrillChapterRow {
  readonly id: number;
  readonly name: string;
  /** What it needs. */
  readonly desc: string;
  /** The same as a `SysOpenKind` and its value. */
  readonly open: string;
}

export class PrewarDrillConfig {
  static init: Settings<'drill_init'> = {};
  static base: Rows<StageRow> = {};
  static chapter: Rows<DrillChapterRow> = {};

  static initConfig(tables: Tables): void {
    PrewarDrillConfig.init = settingsOf(tables, 'drill_init');
    PrewarDrillConfig.base = rowsOf(tables, 'drill_base');
    PrewarDrillConfig.chapter = rowsOf(tables, 'drill_chapter');
  }

  static getInitValue = (key: Setting<'drill_init'>): string => String(PrewarDrillConfig.init[key]?.value ?? '');
  static getBaseData = (stage: number): StageRow | undefined => PrewarDrillConfig.base[stage];

  static getChapterListById = (chapter: number | string): StageRow[] =>
    Object.values(PrewarDrillConfig.base).filter(({ chapterid }) => chapterid === Number(chapter));

  /** What the chapter needs has not been reached. */
  static getChapterIsLockById(chapter: number): boolean {
    const row = PrewarDrillConfig.chapter[chapter];
    if (!row) return false;
    const { k: kind, v: limit } = toPair(row.open);
    return isReached[kind]?.(limit, 0) === false;
  }

  static getLastChapterNameById = (chapter: number): string => PrewarDrillConfig.chapter[chapter - 1]?.name ?? '';

  /** Item and price of the day's purchase of that number, which counts from 1. The last price holds for all further ones. */
  static getCoinData(purchase: number): readonly [item: number, price: number] {
    const prices = splitMuilt(PrewarDrillConfig.getInitValue('buyCost'), ';', ':');
    const [item, price] = (prices[purchase - 1] ?? prices.at(-1) ?? []).map(Number);
    return [item ?? 0, price ?? 0];
  }
}
