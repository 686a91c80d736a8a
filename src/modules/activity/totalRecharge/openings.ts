import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (body: object) => eventState(ActivityIds.TOTAL_RECHARGE, body);

export const openings: Openings = {
  TotalRecharge: event({ r: 12_345, hasget: [600] }),
  'TotalRecharge.over': event({ r: 12_345, hasget: [600, 3000], actState: 2 }),
};
