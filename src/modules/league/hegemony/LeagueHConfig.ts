import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import { daysText } from '../wars/war/tables.ts';

export class LeagueHConfig {
  private static init: Rows<{ readonly value: string | number }> = {};

  static initConfig(tables: Tables): void {
    LeagueHConfig.init = rowsOf(tables, 'legwar_init');
  }

  static getInitValue = (key: string): string => String(LeagueHConfig.init[key]?.value ?? '');
  static getWeedOpenTime = (): string =>
    daysText(LeagueHConfig.getInitValue('dayOfWeek'), LeagueHConfig.getInitValue('fireWar'));
  /** How many alliances can sign up. */
  static getApplyNum = (): number => Number(LeagueHConfig.getInitValue('applyNum'));
}
