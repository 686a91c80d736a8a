import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** How wings look on a figure. `model` is the start of the names of their clips; souls have none. */
export interface FeatherLook {
  readonly model?: string;
  readonly anchorx?: number;
  readonly anchory?: number;
}

/** The tables of wings and their souls. So far only what figures need of them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class FeatherConfig {
  static base: Rows<FeatherLook> = {};
  static soul: Rows<FeatherLook> = {};

  static initConfig(tables: Tables): void {
    FeatherConfig.base = rowsOf(tables, 'feather_base');
    FeatherConfig.soul = rowsOf(tables, 'feather_soul');
  }

  static getFeatherData = (id: number): FeatherLook | undefined => FeatherConfig.base[id] ?? FeatherConfig.soul[id];
}
