import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';

/** The tables of the hunt for the southern tribes, as far as the world map needs them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class NanmanConfig {
  static init: Rows<{ readonly value: string }> = {};
  static npc: Rows<FoeRow> = {};
  static boss: Rows<FoeRow> = {};

  static initConfig(tables: Tables): void {
    NanmanConfig.init = rowsOf(tables, 'tribes_init');
    NanmanConfig.npc = rowsOf(tables, 'tribes_npc');
    NanmanConfig.boss = rowsOf(tables, 'tribes_boss');
  }

  static getInitValue = (key: string): string | undefined => NanmanConfig.init[key]?.value;
  static getNpc = (id: number): FoeRow | undefined => NanmanConfig.npc[id];
  static getBoss = (id: number): FoeRow | undefined => NanmanConfig.boss[id];
}
