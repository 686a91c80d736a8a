import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const treasure = (body: object, ...tab: [tab?: number]) => eventState(ActivityIds.GETTREASURE_ACT, body, ...tab);

export const openings: Openings = {
  GetTreasureAct: [],
  'GetTreasureAct.poor': treasure({ igt: 0, actState: 1 }),
  'GetTreasureAct.goals': treasure({ uig: 22, aw: [5] }, ViewConst.GetTreasureActAward),
  'GetTreasureAct.over': treasure({ actState: 2 }),
};
