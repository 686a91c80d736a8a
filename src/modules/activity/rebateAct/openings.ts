/*
 * Sample states of the rebate page for the gallery: packet 1 with 90 seconds to wait, packets 1
 * and 2 ready, and packet 1 taken. The plain numbers 2 and 1 are the places of those views in
 * `GiftType`.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const rebate = (body: object) => eventState(ActivityIds.REBATE_ACT, body);

export const openings: Openings = {
  RebateMainView: [],
  'RebateMainView.waiting': rebate({ buy: [{ k: 1, v: 90 }] }),
  'RebateMainView.ready': rebate({
    buy: [
      { k: 1, v: 0 },
      { k: 2, v: 0 },
    ],
  }),
  'RebateMainView.taken': rebate({ buy: [{ k: 1, v: 0 }], aw: [1] }),
  HhbateView: [2],
  DjRebateView: [1],
};
