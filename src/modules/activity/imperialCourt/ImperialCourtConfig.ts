import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';

/** The tables of the bounties, as far as the world map needs them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class ImperialCourtConfig {
  static init: Rows<{ readonly value: string }> = {};
  static npc: Rows<FoeRow> = {};

  static initConfig(tables: Tables): void {
    ImperialCourtConfig.init = rowsOf(tables, 'wanted_init');
    ImperialCourtConfig.npc = rowsOf(tables, 'wanted_npc');
  }

  static getInitValue = (key: string): string | undefined => ImperialCourtConfig.init[key]?.value;
  static getNpc = (id: number): FoeRow | undefined => ImperialCourtConfig.npc[id];
}
