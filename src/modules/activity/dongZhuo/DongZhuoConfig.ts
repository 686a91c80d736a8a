import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';

/** The tables of the hunt for Dong Zhuo, as far as the world map needs them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class DongZhuoConfig {
  static init: Rows<{ readonly value: string }> = {};
  static npc: Rows<FoeRow> = {};
  static boss: Rows<FoeRow> = {};

  static initConfig(tables: Tables): void {
    DongZhuoConfig.init = rowsOf(tables, 'dongzhuo_init');
    DongZhuoConfig.npc = rowsOf(tables, 'dongzhuo_npc');
    DongZhuoConfig.boss = rowsOf(tables, 'dongzhuo_boss');
  }

  static getInitValue = (key: string): string | undefined => DongZhuoConfig.init[key]?.value;
  static getNpc = (id: number): FoeRow | undefined => DongZhuoConfig.npc[id];
  static getBoss = (id: number): FoeRow | undefined => DongZhuoConfig.boss[id];
}
