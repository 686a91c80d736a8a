import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** The ground and the word of a title, each with its anchor. */
interface AngerWorldRow {
  readonly bg: string;
  readonly bgax: number;
  readonly bgay: number;
  readonly world: string;
  readonly worldax: number;
  readonly worlday: number;
  /** 1: whoever fights from near leaps at his enemy. */
  readonly leaps?: number;
}

/** The titles that rise over a unit when it casts its anger skill. */
export class AngerWorldConfig {
  static base: Rows<AngerWorldRow> = {};

  static initConfig(tables: Tables): void {
    AngerWorldConfig.base = rowsOf(tables, 'angerworld_base');
  }

  static getBase = (id: number): AngerWorldRow | undefined => AngerWorldConfig.base[id];
}
