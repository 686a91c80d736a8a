/*
 * Sets up sample states of the event for the gallery: running with one or four days open, and over
 * with the last chest closed or opened.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

/**
 * `body` is spread last, so the fields of `over` replace the running state set here.
 */
const event = (body: object) => eventState(ActivityIds.SEVENDAY, { actState: 1, rs: 200_000, bg: 0, ...body });
const over = { actState: 2, rs: 0, od: 7 };

export const openings: Openings = {
  SevenDay: event({ od: 1 }),
  'SevenDay.fourth': event({ od: 4, takes: [4110] }),
  'SevenDay.over': event(over),
  'SevenDay.done': event({ ...over, bg: 1 }),
  SevenDayAward: event({ od: 4 }),
};
