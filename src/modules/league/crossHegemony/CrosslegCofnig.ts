import { type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { LeagueVo } from '../league/records/LeagueVo.ts';
import { daysText } from '../wars/war/tables.ts';

export class CrosslegCofnig {
  private static init: Settings<'crossleg_init'> = {};

  static initConfig(tables: Tables): void {
    CrosslegCofnig.init = settingsOf(tables, 'crossleg_init');
  }

  static getInitValue = (key: Setting<'crossleg_init'>): string => String(CrosslegCofnig.init[key]?.value ?? '');
  /** Not for those who have joined their alliance only lately. */
  static canJoinCross = (league: LeagueVo): boolean =>
    league.getJoinLeagueCd() >= Number(CrosslegCofnig.getInitValue('joinLegHour')) * 3600;
  static getWeedOpenTime = (): string =>
    daysText(CrosslegCofnig.getInitValue('dayOfWeek'), CrosslegCofnig.getInitValue('fireWar'));
}
