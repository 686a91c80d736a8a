import type { Reward } from '#framework/net/Messages.ts';
import type { RankBand } from '#modules/world/world/tables/rankBands.ts';

/** What the places from `r.k` to `r.v` get. The server may write them as texts. */
export interface TierRecord {
  readonly r: { readonly k: number | string; readonly v: number | string };
  readonly items: readonly Reward[];
}

export const tiersOf = (records: readonly TierRecord[]): RankBand[] =>
  records.map(({ r, items }) => ({
    rank1: Number.parseInt(String(r.k), 10),
    rank2: Number.parseInt(String(r.v), 10),
    items,
  }));

export const tierHolds = ({ rank1, rank2 }: RankBand, place: number): boolean => rank1 <= place && place <= rank2;
