import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { StrengthRankActTReward: goals, StrengthRankActRReward: prizes } = ViewConst;
const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.STRENGTH_RANK, { actState: 1, rs: 200_000, index: 0, rankFlag: 1, ...body }, tab);
const over = { actState: 2, rs: 0, index: 2 };

export const openings: Openings = {
  'StrengthRankAct.goals': event(goals, { hasget: [3000] }),
  'StrengthRankAct.prizes': event(prizes),
  'StrengthRankAct.over': event(prizes, over),
  'StrengthRankAct.claimed': event(prizes, { ...over, rankFlag: 2 }),
};
