import { BuildId } from '#framework/ids/BuildId.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  CampNew: [BuildId.INFANTRY],
};
