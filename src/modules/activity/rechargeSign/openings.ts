/*
 * Sample states: in the first, day 2 can be claimed and day 3 is next; in the second, today is
 * already signed.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (body: object) => eventState(ActivityIds.RECHARGESIGN_ACT, body);

export const openings: Openings = {
  RechargeSign: event({ day: 2, aw: [1], c: 100, sign: 0 }),
  'RechargeSign.signed': event({ day: 3, aw: [1], c: 600, sign: 1 }),
};
