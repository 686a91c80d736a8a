import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** The tables of the world map. So far only its settings, which the city needs too. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class WorldConfig {
  static init: Rows<{ readonly value: string }> = {};

  static initConfig(tables: Tables): void {
    WorldConfig.init = rowsOf(tables, 'world_init');
  }

  static getInitValue = (key: string): string | undefined => WorldConfig.init[key]?.value;
}
