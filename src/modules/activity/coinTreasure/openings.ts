import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const treasure = (body: object) => eventState(ActivityIds.COIN_TREASURE, body);

export const openings: Openings = {
  CoinTreasureView: [],
  'CoinTreasureView.last': treasure({
    boxes: [5, 6, 7].map((day) => ({ day, coin: 1234.6, state: day === 7 ? 2 : 1, time: 90_000 })),
  }),
};
