import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { TIMELIMIT_RECRUIT, TIMELIMIT_RECRUIT2, TIMELIMIT_RECRUIT3 } = ActivityIds;

export const openings: Openings = {
  TimeLimitRecAct: eventState(TIMELIMIT_RECRUIT, { count: 0 }),
  'TimeLimitRecAct.paid': eventState(TIMELIMIT_RECRUIT, { count: 1 }),
  TimeLimitRecAct2: eventState(TIMELIMIT_RECRUIT2, { actState: 2 }),
  TimeLimitRecAct3: eventState(TIMELIMIT_RECRUIT3, { count: 48 }),
  'TimeLimitRecAct3.sure': eventState(TIMELIMIT_RECRUIT3, { count: 60, freeCount: 1 }),
};
