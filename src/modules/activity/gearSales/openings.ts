import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  FosterActView: [],
  'FosterActView.over': eventState(ActivityIds.FOSTER_ACT, { actState: 2 }),
  FosterMaterialView: eventState(ActivityIds.FOSTER_ACT, { buyCount: { 1: 20, 2: 3 } }),
  FeatherFosterMain: [],
  FeatherFosterMaterial: [],
  ArmorFosterMain: [],
  ArmorFosterMaterial: [],
};
