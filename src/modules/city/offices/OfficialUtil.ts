import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import type { OfficerTypeRow } from '#modules/build/build/tables/rows.ts';

/** What opens an office or a whole rank: a building, and the level that it needs. */
interface Opening {
  readonly bName: string;
  readonly lv: number;
  readonly lock: boolean;
}

export const OfficialUtil = {
  /** The groups of a type, by their ids. */
  getOfficialListByType: (type: number): OfficerTypeRow[] =>
    Object.values(BuildConfig.officertype).filter((row) => row.type === type),

  /** Reads a cell such as "4,5"; without one the office is open. On plots the highest building of the kind counts. */
  getOpening(cell: string | undefined): Opening {
    if (!cell) return { bName: '', lv: 0, lock: false };
    const [building = 0, lv = 0] = cell.split(',').map(Number);
    const level = modelOfCity().getBuildNowLv(building);
    return { bName: BuildConfig.getBaseById(building)?.name ?? '', lv, lock: level === 0 || level < lv };
  },
};
