import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { UnionTaskView: goals, UnionRankView: ranks, UnionRewardView: prizes } = ViewConst;
const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.UNION_ACT, { actState: 1, rs: 200_000, r: 0, rank: 0, ...body }, tab);
const over = { actState: 2, rs: 0, rank: 2 };

export const openings: Openings = {
  UnionView: event(goals),
  'UnionView.over': event(goals, over),
  'UnionView.ranks': event(ranks),
  'UnionView.prizes': event(prizes, over),
};
