import type { LeagueVo } from '../records/LeagueVo.ts';
import { joinMode } from './terms.ts';

/** How the alliances that can be joined are listed. */
export const LeagueOrder = { activity: 1, joinable: 2, rank: 3 } as const;
export type LeagueOrder = (typeof LeagueOrder)[keyof typeof LeagueOrder];

type Compare = (a: LeagueVo, b: LeagueVo) => number;

/** -1 is no rank, and comes last. */
const placeOf = ({ rank }: LeagueVo) => (rank === -1 ? Number.POSITIVE_INFINITY : rank);
const byRank: Compare = (a, b) => (a.rank === b.rank ? 0 : placeOf(a) - placeOf(b));
const bySize: Compare = (a, b) => b.leaguerNum - a.leaguerNum;
const byPoints: Compare = (a, b) => b.ac - a.ac;
const byMood: Compare = (a, b) => b.he - a.he;

const orders: Readonly<Record<LeagueOrder, readonly Compare[]>> = {
  [LeagueOrder.activity]: [byMood, byRank, bySize],
  [LeagueOrder.joinable]: [byPoints, byRank, bySize],
  [LeagueOrder.rank]: [byRank, byPoints, bySize],
};

const isOpen = ({ apply, leaguerNum, leaguerMaxNum }: LeagueVo) =>
  apply === joinMode.free && leaguerNum < leaguerMaxNum;

/** A new list: that of the model keeps the server's order. */
export function sortLeagues(leagues: readonly LeagueVo[], order: LeagueOrder): LeagueVo[] {
  const shown = order === LeagueOrder.joinable ? leagues.filter(isOpen) : [...leagues];
  return shown.sort((a, b) => orders[order].map((compare) => compare(a, b)).find((result) => result !== 0) ?? 0);
}
