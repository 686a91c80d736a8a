import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  HelpMain: [],
  'HelpMain.jump': [{ fIndex: 3, sIndex: 9 }],
};
