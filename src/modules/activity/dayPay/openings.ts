import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  DayPay: eventState(ActivityIds.DAYPAY_ACT, { recharge: 3000, result: { 1: 0, 600: 0, 3000: 1 } }),
};
