import { splitMuilt } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

export interface WarRow {
  readonly id: number;
  /** The lowest level of lords who may fight there. */
  readonly open: number;
  readonly name: string;
  readonly hero: string;
  /** Items that it may bring. */
  readonly show: string;
  /** The conditions of its stars in words, and as a key and a value each. */
  readonly desc: string;
  readonly condition: string;
}

export class TeamwarConfig {
  static init: Settings<'teamwar_init'> = {};
  static base: Rows<WarRow> = {};

  static initConfig(tables: Tables): void {
    TeamwarConfig.init = settingsOf(tables, 'teamwar_init');
    TeamwarConfig.base = rowsOf(tables, 'teamwar_base');
  }

  static getInitValue = (key: Setting<'teamwar_init'>): string => String(TeamwarConfig.init[key]?.value ?? '');
  static getConfVo = (chapter: number): WarRow | undefined => TeamwarConfig.base[chapter];

  /** The highest chapter that a lord of that level may fight. */
  static getMaxChapter = (level: number): WarRow | undefined =>
    Object.values(TeamwarConfig.base).findLast(({ open }) => open <= level);

  /** Coins for so many more tries. The last price holds for all further ones. */
  static getCostNum(bought: number, count: number): number {
    const prices = splitMuilt(TeamwarConfig.getInitValue('buyCost'), ';', ':').map(([, price]) => Number(price));
    const due = Array.from({ length: count }, (_, at) => prices[bought + at] ?? prices.at(-1) ?? 0);
    return due.reduce((sum, price) => sum + price, 0);
  }
}
