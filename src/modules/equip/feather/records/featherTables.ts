import type { Rows, Settings } from '#common/cells/tables.ts';
import type { SoulLevelRow, SoulRow, WingAttrRow, WingRow } from '../rows.ts';

/** The tables stand apart from `FeatherConfig`, which makes the records that read them. */
export const featherTables: {
  init: Settings<'feather_init'>;
  base: Rows<WingRow>;
  soul: Rows<SoulRow>;
  level: Rows<SoulLevelRow>;
  attr: Rows<WingAttrRow>;
} = { init: {}, base: {}, soul: {}, level: {}, attr: {} };
