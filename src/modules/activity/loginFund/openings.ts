import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const fund = (body: object) => eventState(ActivityIds.LOGIN_FUND, body);

export const openings: Openings = {
  LoginFund: fund({ b: false }),
  'LoginFund.bought': fund({ b: true, rrds: [1] }),
};
