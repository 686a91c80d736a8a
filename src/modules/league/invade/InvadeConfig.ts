import type { Rows } from '#common/cells/tables.ts';
import { rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** The tables of the invasion trial, as far as the world map needs them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class InvadeConfig {
  static base: Rows<{ readonly name: string }> = {};
  /** The waves, each a group of monsters. */
  static npc: Rows<{ readonly groups: number }> = {};

  static initConfig(tables: Tables): void {
    InvadeConfig.base = rowsOf(tables, 'invade_base');
    InvadeConfig.npc = rowsOf(tables, 'invade_npc');
  }
}
