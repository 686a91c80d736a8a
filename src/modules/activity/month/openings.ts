import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (body: object) => eventState(ActivityIds.MONTHLY_CARD, body);

export const openings: Openings = {
  MonthView: event({ es: [], award: [], effect: [{ k: 2, v: 12 }] }),
  'MonthView.owned': event({
    es: [4],
    award: [1],
    effect: [
      { k: 1, v: 0 },
      { k: 2, v: 12 },
    ],
  }),
  'MonthView.taken': event({
    es: [4],
    award: [1, 2, 3, 4],
    effect: [
      { k: 1, v: 0 },
      { k: 2, v: 12 },
      { k: 3, v: 29 },
    ],
  }),
};
