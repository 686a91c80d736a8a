import type { Openings } from '#tools/gallery/openings.ts';
import { modelOfResearch } from './modelOfResearch.ts';
import { ScienceConfig } from './ScienceConfig.ts';
import { TnolyKind } from './TnolyKind.ts';

const study = ScienceConfig.getScienceById;

const begin = () => modelOfResearch().refreshData({ ns: 300107, cd: 603_000, free: 0, rh: 0 });

export const openings: Openings = {
  TnolyTreeView: [TnolyKind.CITY],
  'TnolyTreeView.war': [TnolyKind.ARMY],
  TnolyResearchView: () => [study(3001)],
  'TnolyResearchView.locked': () => [study(3114)],
  'TnolyTreeView.running'() {
    begin();
    return [TnolyKind.CITY];
  },
  TnolySpeedView() {
    begin();
    return [];
  },
};
