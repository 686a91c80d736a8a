/*
 * Sets up four states of the share window for the gallery: nothing shared, a reward waiting, a
 * pause of 55 seconds, and five shares all paid.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const shares = (body: object) => eventState(ActivityIds.QQ_PRO_SHARE, body);

export const openings: Openings = {
  QQproShareActView: shares({ sts: 0, rts: 0 }),
  'QQproShareActView.claim': shares({ sts: 1, rts: 0 }),
  'QQproShareActView.rests': shares({ sts: 1, rts: 1, cd: 55_000 }),
  'QQproShareActView.done': shares({ sts: 5, rts: 5 }),
};
