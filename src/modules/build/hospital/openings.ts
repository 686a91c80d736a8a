/*
 * Prepares the gallery's variants of HospitalView by writing counts of wounded into the client's
 * own record.
 */
import { BuildId } from '#framework/ids/BuildId.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';

/** As if this many infantry, cavalry, archers and strategists were wounded. */
const wounded = (hi: number, hc: number, har: number, had: number) => (): [] => {
  // All four counts are written each time, so nothing remains from the variant shown before.
  modelOfCity().getBuildDataById(BuildId.HOSPITAL)?.refreshDatasByService({ hi, hc, har, had });
  return [];
};

export const openings: Openings = {
  HospitalView: wounded(300, 1250, 40, 300),
  'HospitalView.one': wounded(0, 80, 0, 0),
  'HospitalView.full': wounded(99_999, 0, 0, 0),
  'HospitalView.none': wounded(0, 0, 0, 0),
};
