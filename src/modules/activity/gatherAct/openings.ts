import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { GatherActRewardView: goals, GatherActRewardRankView: prizes } = ViewConst;
const { WOOD, STONE } = ItemIds;
const running = { actState: 1, rs: 200_000, c: { [WOOD]: 1_200_000 }, s: { [WOOD]: [200_000] }, rob: [] };
const over = { actState: 2, rs: 0, rank: { [WOOD]: 2, [STONE]: 40 } };
const event = (tab: number, body: object = {}) => eventState(ActivityIds.GATHER_ACT, { ...running, ...body }, tab);

export const openings: Openings = {
  'GatherActView.goals': event(goals),
  'GatherActView.prizes': event(prizes),
  'GatherActView.over': event(prizes, over),
  'GatherActView.claimed': event(prizes, { ...over, rob: [WOOD] }),
};
