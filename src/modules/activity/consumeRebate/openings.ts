import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  ConsumeRebate: eventState(ActivityIds.CONSUM_REBATE, { c: 1200, aw: [200] }),
};
