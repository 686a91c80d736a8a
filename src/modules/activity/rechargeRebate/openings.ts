/*
 * Opens the page with one top-up of 600, two of 3000, and gift 1 claimed.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  RechargeRebate: eventState(ActivityIds.RECHARGE_REBATE, { c: [600, 3000, 3000], aw: [1] }),
};
