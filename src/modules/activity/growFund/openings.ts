import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const fund = (body: object) => eventState(ActivityIds.GROW_FUND, body);

export const openings: Openings = {
  GrowFundView: [],
  'GrowFundView.bought': fund({ buy: true, award: [1, 2] }),
  'GrowFundView.many': fund({ buy: true, hb: 620, allAward: [1, 2, 3, 4, 5] }),
  GrowFundRewardView: [100, MissionState.CanGet, 1],
  'GrowFundRewardView.early': [400, MissionState.NotFinish, 4],
  'GrowFundRewardView.taken': [500, MissionState.HavedGet, 5],
};
