import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const treasure = (body: object) => eventState(ActivityIds.GETTREASURE_ACT, body);

export const openings: Openings = {
  GetTreasureAct: [],
  'GetTreasureAct.poor': treasure({ igt: 0, actState: 1 }),
  GetTreasureActAward: treasure({ uig: 22, aw: [5] }),
  'GetTreasureAct.over': treasure({ actState: 2 }),
};
