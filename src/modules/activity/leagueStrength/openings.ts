import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { LStrengthRank: ranks, LSRankRewards: prizes } = ViewConst;
const event = (tab: number, body: object) => eventState(ActivityIds.LEAGUE_STRENGTH, { r: 0, rank: 0, ...body }, tab);
/** As the alliance stands among the others. */
const over = { actState: 2, rs: 0, rank: 5, score: 6_600_000 };

export const openings: Openings = {
  'LeagueStrength.over': event(ranks, over),
  'LeagueStrength.prizes': event(prizes, over),
};
