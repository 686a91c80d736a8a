import { toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import { grouped } from '#modules/avatar/profile/config/tables.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { TnolyKind } from './TnolyKind.ts';

/** A study. */
export interface ScienceRow {
  readonly id: number;
  readonly type: TnolyKind;
  /** Its place in the tree: the row from 0, and the order within it. */
  readonly row: number;
  readonly rank: number;
  readonly maxlv: number;
  readonly name: string;
  readonly icon: string;
}

/** One level of a study. */
export interface CollegeRow {
  readonly id: number;
  readonly scienceid: number;
  readonly sciencelv: number;
  /** Seconds. */
  readonly uptime: number;
  /** Levels of the lord, the palace and the academy: `12,5,4`. */
  readonly limitlv: string;
  /** Other studies with the levels that come first: `3001,6;3002,3`. */
  readonly unlock?: string;
  readonly woodcost?: number;
  readonly stonecost?: number;
  readonly ironcost?: number;
  readonly farmcost?: number;
  readonly gemcost?: number;
  readonly strength: number;
  readonly buffid: number;
  /** What it adds to; the value follows it. */
  readonly desc: string;
}

type Tree = readonly (readonly ScienceRow[])[];

const byPlace = (a: ScienceRow, b: ScienceRow) => a.type - b.type || a.row - b.row || a.rank - b.rank;

/** The tables of research. */
export class ScienceConfig {
  static init: Settings<'science_init'> = {};
  static base: Rows<ScienceRow> = {};
  static college: Rows<CollegeRow> = {};
  private static sorted: readonly ScienceRow[] = [];
  private static trees: ReadonlyMap<number, Tree> = new Map();
  private static levels: ReadonlyMap<number, readonly CollegeRow[]> = new Map();

  static initConfig(tables: Tables): void {
    ScienceConfig.init = settingsOf(tables, 'science_init');
    ScienceConfig.base = rowsOf(tables, 'science_base');
    ScienceConfig.college = rowsOf(tables, 'science_college');
    const sorted = Object.values(ScienceConfig.base).sort(byPlace);
    const kinds = [...grouped(sorted, ({ type }) => type)];
    ScienceConfig.sorted = sorted;
    ScienceConfig.trees = new Map(kinds.map(([kind, all]) => [kind, [...grouped(all, ({ row }) => row).values()]]));
    const levels = Object.values(ScienceConfig.college).sort((a, b) => a.sciencelv - b.sciencelv);
    ScienceConfig.levels = grouped(levels, ({ scienceid }) => scienceid);
  }

  static getInitParamByKey = (name: Setting<'science_init'>): string | number | undefined =>
    ScienceConfig.init[name]?.value;
  static getScienceById = (science: number): ScienceRow | undefined => ScienceConfig.base[science];

  /** One level, by the id of its row: `ns` and `tid` of the model name it. */
  static getScienceLvUpData = (level: number): CollegeRow | undefined => ScienceConfig.college[level];
  static getScienceByColllege = (level: number): ScienceRow | undefined =>
    ScienceConfig.base[ScienceConfig.college[level]?.scienceid ?? 0];

  /** The rows of a tree, from above to below. */
  static getTnolyTreeByKind = (kind: number): Tree => ScienceConfig.trees.get(kind) ?? [];
  /** The levels of a study in their order. */
  static getTnolyLvData = (science: number): readonly CollegeRow[] => ScienceConfig.levels.get(science) ?? [];
  /** All studies, tree by tree, in the order in which they stand there. */
  static getAllTnolys = (): readonly ScienceRow[] => ScienceConfig.sorted;

  /** What a minute of study costs that is not waited for. */
  static getTnolySpeedCost(): { id: number; c: number } {
    const { k: id, v: c } = toPair(String(ScienceConfig.getInitParamByKey('timeSpeed')));
    return { id, c };
  }
}
