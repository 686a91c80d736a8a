import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import { letPass } from '#tests/support/letPass.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const ruins = (body: object) => eventState(ActivityIds.ARMYEXPLORE_ACT, body);
const ob = [30016, 30021, 30005, 30002, 2, 30001, 30016, 30021, 30005, 2].map((k, at) => ({ k, v: at + 1 }));

export const openings: Openings = {
  ArmyExploreAct: ruins({ free: 0 }),
  ArmyExploreActExplore: ruins({ free: 9 }),
  'ArmyExploreAct.over': ruins({ actState: 2 }),
  ArmyExploreActAward: ruins({ actState: 2, take: 1 }),
  ArmyExploreActGetReward: {
    args: [{ show: [1, 2, 3], ob, ob2: [{ k: 30011, v: 10 }] }],
    after: () => letPass(6000),
  },
  'ArmyExploreActGetReward.one': [{ show: [1], ob: ob.slice(0, 1) }],
};
