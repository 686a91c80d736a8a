import { toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** A row of `boss_base`: a boss who comes. */
interface BossRow {
  readonly id: number;
  /** Visits and the armies with which he comes then, "1:250002;2:1". */
  readonly group: string;
  /** What the last blow brings. */
  readonly killdrop: number | string;
}

let init: Settings<'boss_init'> = {};
let base: Rows<BossRow> = {};

export const BossConfig = {
  initConfig(tables: Tables): void {
    init = settingsOf(tables, 'boss_init');
    base = rowsOf(tables, 'boss_base');
  },

  getBossInfoById: (id: number): BossRow | undefined => base[id],
  getInitByKey: (key: Setting<'boss_init'>): string | number | null => init[key]?.value ?? null,

  /** What the last blow against an army brings. */
  getBossDropId(army: number): number | undefined {
    const boss = Object.values(base).find(({ group }) => toPairList(group).some(({ v }) => v === army));
    return boss && Number(boss.killdrop);
  },
};
