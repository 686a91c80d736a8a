import type { Pair } from '#common/cells/pairs.ts';
import { splitMuilt, toNumbers, toPairList } from '#common/cells/pairs.ts';

/** What the ranks from `rank1` to `rank2` get. */
export interface RankBand {
  readonly rank1: number;
  readonly rank2: number;
  readonly items: readonly Pair[];
}

/** Reads "1-1,2:1000;37:5000|2-5,2:700". The band that begins with the first rank also gets `forFirst`. */
export const rankBandsOf = (cell: string | undefined, forFirst: readonly Pair[] = []): RankBand[] =>
  (cell ? splitMuilt(cell, '|', ',') : []).map(([ranks, items]) => {
    const [rank1 = 0, rank2 = rank1] = toNumbers(ranks, '-');
    return { rank1, rank2, items: [...toPairList(items), ...(rank1 === 1 ? forFirst : [])] };
  });
