import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (body: object) => eventState(ActivityIds.BLESSSHARE_ACT, body);

export const openings: Openings = {
  BlessShareAct: [],
  BlessShareActGift: event({ vs: [1, 2, 3].map((id) => ({ id, tid: id, n: 'Zhao Yun', cd: 1000 * id })) }),
  'BlessShareActGift.none': event({ vs: [] }),
};
