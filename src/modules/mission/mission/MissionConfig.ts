import { toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { MissionType } from '#framework/ids/MissionType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { boxesAt, type DailyBox } from './dailyBoxes.ts';

export interface TaskRow {
  readonly id: number;
  /** What kind of thing it asks for. */
  readonly mode?: number;
  readonly dropid?: number;
  /** A jump link. */
  readonly linked?: string;
  readonly describe?: string;
  readonly sequence?: number;
  readonly icon?: string;
}

/** The row of a main task, a side task or an achievement. */
export interface BaseRow extends TaskRow {
  readonly type: MissionType;
  /** The step at which its tutorial begins again. */
  readonly guide?: number;
}

export interface DailyRow extends TaskRow {
  readonly num?: number;
  /** Activity points. */
  readonly score?: number;
}

/** The tables of the tasks. */
export class MissionConfig {
  static init: Settings<'mission_init'> = {};
  static base: Rows<BaseRow> = {};
  static daily: Rows<DailyRow> = {};
  static achievement: Rows<BaseRow> = {};

  static initConfig(tables: Tables): void {
    MissionConfig.init = settingsOf(tables, 'mission_init');
    MissionConfig.base = rowsOf(tables, 'mission_base');
    MissionConfig.daily = rowsOf(tables, 'mission_daily');
    MissionConfig.achievement = rowsOf(tables, 'mission_achievement');
  }

  static getInitValue = (key: Setting<'mission_init'>): string | undefined => MissionConfig.init[key]?.value.toString();
  static getBase = (id: number): BaseRow | undefined => MissionConfig.base[id];
  static getDaily = (id: number): DailyRow | undefined => MissionConfig.daily[id];
  static getAchi = (id: number): BaseRow | undefined => MissionConfig.achievement[id];

  /** Whether all screens close with the task's popup. */
  static isJumpCity = (task: number): boolean => toNumbers(MissionConfig.getInitValue('awardJump'), ';').includes(task);

  /** Tasks of this kind are announced in the chat's banner. */
  static isTipsType = (kind: MissionType): boolean =>
    toNumbers(MissionConfig.getInitValue('tipsKind'), ';').includes(kind);

  /** The daily boxes for the lord's level. */
  static getDailyBoxLists = (): readonly DailyBox[] =>
    boxesAt(MissionConfig.getInitValue('dailyTask') ?? '', modelOf(ControllerConst.Mission)?.glv ?? 0);

  static getBoxDropIdByScore = (score: number): number =>
    MissionConfig.getDailyBoxLists().find((box) => box.score === score)?.dropId ?? 0;

  static getMaxDailyScore = (): number => Math.max(0, ...MissionConfig.getDailyBoxLists().map(({ score }) => score));
}
