import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { FeatActRewardView: goals, FeatActRewardRankView: prizes } = ViewConst;
const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.FEAT_ACT, { actState: 1, rs: 200_000, s: [500], t: 6000, r: 0, ...body }, tab);
const over = { actState: 2, rs: 0, rank: 2 };

export const openings: Openings = {
  'FeatActView.goals': event(goals),
  'FeatActView.prizes': event(prizes),
  'FeatActView.over': event(prizes, over),
  'FeatActView.claimed': event(prizes, { ...over, r: 1 }),
};
