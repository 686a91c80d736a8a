import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  RedBagView: eventState(ActivityIds.RED_PACKET, { rc: 3000, ac: [600] }),
};
