import { RankIds } from '#framework/ids/RankIds.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  RankMain: [],
  'RankMain.alliances': [RankIds.LEAGUE],
  'RankMain.arena': [RankIds.ARENA],
};
