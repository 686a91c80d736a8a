import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';

/** The tables of the hunt for Zhang Jiao, as far as the world map needs them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class ZhangJiaoConfig {
  static init: Rows<{ readonly value: string }> = {};
  static npc: Rows<FoeRow> = {};
  static boss: Rows<FoeRow> = {};

  static initConfig(tables: Tables): void {
    ZhangJiaoConfig.init = rowsOf(tables, 'zhangjiao_init');
    ZhangJiaoConfig.npc = rowsOf(tables, 'zhangjiao_npc');
    ZhangJiaoConfig.boss = rowsOf(tables, 'zhangjiao_boss');
  }

  static getInitValue = (key: string): string | undefined => ZhangJiaoConfig.init[key]?.value;
  static getNpc = (id: number): FoeRow | undefined => ZhangJiaoConfig.npc[id];
  static getBoss = (id: number): FoeRow | undefined => ZhangJiaoConfig.boss[id];
}
