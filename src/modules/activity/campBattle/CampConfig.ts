import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** Troops and chiefs of a camp. */
interface CampFoeRow extends FoeRow {
  /** The camp, 1 to 3. */
  readonly type: number;
}

export interface CampTaskRow {
  readonly id: number;
  readonly type: number;
  readonly num: number;
  readonly reward: string;
  readonly describe: string;
  /** A step of the tutorial that shows the way. */
  readonly step?: number;
}

/** The tables of the war of the three camps, whose armies stand on the world map. */
export class CampConfig {
  static init: Settings<'camp_init'> = {};
  static boss: Rows<CampFoeRow> = {};
  static npc: Rows<CampFoeRow> = {};
  static mission: Rows<CampTaskRow> = {};

  static initConfig(tables: Tables): void {
    CampConfig.init = settingsOf(tables, 'camp_init');
    CampConfig.boss = rowsOf(tables, 'camp_boss');
    CampConfig.npc = rowsOf(tables, 'camp_npc');
    CampConfig.mission = rowsOf(tables, 'camp_mission');
  }

  static getInitValue = (key: Setting<'camp_init'>): string | undefined => CampConfig.init[key]?.value;
  static getNpc = (id: number): CampFoeRow | undefined => CampConfig.npc[id];
  static getBossDataById = (id: number): CampFoeRow | undefined => CampConfig.boss[id];
  static getTaskDataById = (id: number): CampTaskRow | undefined => CampConfig.mission[id];
}
