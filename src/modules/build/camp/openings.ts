/*
 * Gives the gallery two ways to open the training view; the second changes the lord's record
 * first.
 */
import { BuildId } from '#framework/ids/BuildId.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  CampNew: [BuildId.INFANTRY],
  'CampNew.full'() {
    const record = lord();
    if (record) record.adv = 30_000;
    return [BuildId.SCHEMER];
  },
};
