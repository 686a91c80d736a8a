import { type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { daysText } from '../wars/war/tables.ts';

export class LeagueHConfig {
  private static init: Settings<'legwar_init'> = {};

  static initConfig(tables: Tables): void {
    LeagueHConfig.init = settingsOf(tables, 'legwar_init');
  }

  static getInitValue = (key: Setting<'legwar_init'>): string => String(LeagueHConfig.init[key]?.value ?? '');
  static getWeedOpenTime = (): string =>
    daysText(LeagueHConfig.getInitValue('dayOfWeek'), LeagueHConfig.getInitValue('fireWar'));
  /** How many alliances can sign up. */
  static getApplyNum = (): number => Number(LeagueHConfig.getInitValue('applyNum'));
}
