import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { GatherActRewardView: goals, GatherActRewardRankView: prizes } = ViewConst;
const { WOOD } = ItemIds;
const running = { actState: 1, rs: 200_000, c: { [WOOD]: 1_200_000 }, s: { [WOOD]: [200_000] }, rob: [] };
/** The ranking tells the lord's real places: one of the two tiers holds them. */
const ranks = [
  [1, 3],
  [4, 100],
].map(([k, v]) => ({ r: { k, v }, items: [{ k: ItemIds.COIN, v: 500 }] }));
const over = { actState: 2, rs: 0, ranks };
const event = (tab: number, body: object = {}) => eventState(ActivityIds.GATHER_ACT, { ...running, ...body }, tab);

export const openings: Openings = {
  'GatherActView.goals': event(goals),
  'GatherActView.prizes': event(prizes),
  'GatherActView.over': event(prizes, over),
  'GatherActView.claimed': event(prizes, { ...over, rob: [WOOD] }),
};
