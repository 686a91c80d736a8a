import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { LeagueVo } from '../league/records/LeagueVo.ts';
import { daysText } from '../wars/war/tables.ts';

export class CrosslegCofnig {
  private static init: Rows<{ readonly value: string | number }> = {};

  static initConfig(tables: Tables): void {
    CrosslegCofnig.init = rowsOf(tables, 'crossleg_init');
  }

  static getInitValue = (key: string): string => String(CrosslegCofnig.init[key]?.value ?? '');
  /** Not for those who have joined their alliance only lately. */
  static canJoinCross = (league: LeagueVo): boolean =>
    league.getJoinLeagueCd() >= Number(CrosslegCofnig.getInitValue('joinLegHour')) * 3600;
  static getWeedOpenTime = (): string =>
    daysText(CrosslegCofnig.getInitValue('dayOfWeek'), CrosslegCofnig.getInitValue('fireWar'));
}
