import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const bought = (event: number) =>
  eventState(event, {
    giftData: [
      { id: 1, buyNum: 1, cd: 90_000 },
      { id: 2, buyNum: 2, cd: 90_000 },
      { id: 3, buyNum: 9, cd: 0 },
    ],
  });

export const openings: Openings = {
  Sale: [],
  'Sale.bought': bought(ActivityIds.SPECIAL_SALE),
  MarketAct: [],
  'MarketAct.bought': bought(ActivityIds.MARKET_ACT),
  PayStoreAct: [],
  'PayStoreAct.bought': bought(ActivityIds.PAYSTORE),
};
