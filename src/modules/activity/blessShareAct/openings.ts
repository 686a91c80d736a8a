import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { sampleLeague } from '#modules/league/league/samples.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (body: object) => eventState(ActivityIds.BLESSSHARE_ACT, body);
const ofMember = (body: object) => () => {
  showAsMember(sampleLeague);
  return event(body)();
};

export const openings: Openings = {
  BlessShareAct: [],
  BlessShareActGift: ofMember({ vs: [1, 2, 3].map((id) => ({ id, tid: id, n: 'Zhao Yun', cd: 1000 * id })) }),
  'BlessShareActGift.none': ofMember({ vs: [] }),
  'BlessShareActGift.alone': event({ vs: [] }),
};
