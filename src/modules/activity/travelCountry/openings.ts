/*
 * Gives the gallery the state or the arguments with which each view of the journey is opened.
 * Views that read the event get a body through eventState, while the popup for signs gets its
 * argument directly.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const journey = (body: object) => eventState(ActivityIds.TRAVEL_COUNTRY, body);
const moment = 1_790_000_000_000;
/**
 * Five records, a minute apart. For n = 3 the key is 1790000180000, with 3 pieces of item 30003
 * and 20 of item 2.
 */
const records = Object.fromEntries(
  [1, 2, 3, 4, 5].map((n) => [
    moment + n * 60_000,
    [
      { k: 30000 + n, v: n },
      { k: 2, v: 20 },
    ],
  ]),
);

export const openings: Openings = {
  TravelCountryView: journey({ freeTimes: 0, nowPos: 9 }),
  TravelCountryGameView: journey({ freeTimes: 3, nowPos: 17 }),
  'TravelCountryView.over': journey({ actState: 2 }),
  TravelTaskView: journey({ actState: 1, target: { 1: 35, 2: 1, 3: 90, 4: 2 }, targetClaim: { 1: true } }),
  TravelTips: [{ content: 'A fine road with fresh horses. Go on for {0} more.', move: 2 }],
  'TravelTips.round': [{ content: 'Once around the realm. This is for the journey.', itemVo: { id: 30016, c: 3 } }],
  TravelGetRecordView: journey({ records }),
};
