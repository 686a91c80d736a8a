import type { Rows } from '#common/cells/tables.ts';
import { rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** A row of `rank_base`: one column of rankings. */
interface ColumnRow {
  /** The field of a `RankVo` that it shows. */
  readonly key: string;
  readonly title: string;
  /** Width of the column, compared with the others. */
  readonly num: number;
}

/** A row of `rank_rank`: one type of ranking. */
export interface RankRow {
  readonly id: number;
  readonly name: string;
  /** 1: it has a tab on the leaderboard. */
  readonly show: number;
  /** What its score is called. */
  readonly type: string;
  /** Keys of its columns, "r,n,p"; the last one is the score. */
  readonly sort: string;
}

export interface RankColumn {
  readonly base: ColumnRow;
  /** The column's share of the width. */
  readonly num: number;
}

const keysOf = (type: number): string[] => RankConfig.getRank(type)?.sort.split(',') ?? [];

/** The tables of the rankings. */
export const RankConfig = {
  base: {} as Rows<ColumnRow>,
  rank: {} as Rows<RankRow>,

  initConfig(tables: Tables): void {
    RankConfig.base = rowsOf(tables, 'rank_base');
    RankConfig.rank = rowsOf(tables, 'rank_rank');
  },

  getBase: (key: string): ColumnRow | undefined => RankConfig.base[key],
  getRank: (type: number): RankRow | undefined => RankConfig.rank[type],

  /** The columns of a type, from left to right. */
  getRankParam(type: number): RankColumn[] {
    const columns = keysOf(type).flatMap((key) => RankConfig.getBase(key) ?? []);
    const total = columns.reduce((sum, { num }) => sum + num, 0);
    // The same field holds merit in one ranking, and resources in another.
    const title = RankConfig.getRank(type)?.type;
    return columns.map((base, at) => ({
      base: title && at === columns.length - 1 ? { ...base, title } : base,
      num: base.num / total,
    }));
  },

  /** The field of a row that holds its score. */
  getRankTypeKey: (type: number): string => keysOf(type).at(-1) ?? '',
};
