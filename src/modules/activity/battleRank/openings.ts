import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { BattleRankAward: prizes } = ViewConst;
const event = (body: object) =>
  eventState(ActivityIds.BATTLE_RANK, { actState: 1, rs: 200_000, r: 0, rank: 0, ...body }, prizes);
const over = { actState: 2, rs: 0, rank: 2 };

export const openings: Openings = {
  'BattleRankMain.prizes': event({}),
  'BattleRankMain.over': event(over),
  'BattleRankMain.claimed': event({ ...over, r: 1 }),
};
