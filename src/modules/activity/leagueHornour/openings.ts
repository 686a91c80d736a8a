import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { LHCreditsRank: ranks, LHRankRewards: prizes, LHCreditsCollect: credits } = ViewConst;
const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.LEAGUE_HORNOUR, { actState: 1, rs: 200_000, r: 0, rank: 0, ...body }, tab);
const over = { actState: 2, rs: 0, rank: 2 };

export const openings: Openings = {
  LeagueHornour: event(credits),
  'LeagueHornour.ranks': event(ranks),
  'LeagueHornour.prizes': event(prizes),
  'LeagueHornour.over': event(prizes, over),
  'LeagueHornour.claimed': event(prizes, { ...over, r: 1 }),
  'LeagueHornour.barred': event(prizes, { ...over, r: 2 }),
};
