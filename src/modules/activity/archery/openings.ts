import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const archery = (body: object) => eventState(ActivityIds.ARCHERY_ACT, body);

export const openings: Openings = {
  ArcheryAct: [],
  'ArcheryAct.drawn': { after: () => press('arcBtn') },
  'ArcheryAct.empty': archery({ sTime: 0, sign: 1 }),
  'ArcheryAct.over': archery({ actState: 2 }),
  ArcheryActAward: archery({ hasShootTime: 12, count: { 5: 1 } }),
};
