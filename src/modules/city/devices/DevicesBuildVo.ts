import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable, named } from '#modules/build/build/records/details.ts';
import { getBuildDataByLv } from '#modules/build/build/tables/levels.ts';
import type { LevelRow } from '#modules/build/build/tables/rows.ts';

const valuesOf = ({ freecd, freetimes, slotnum }: LevelRow) => [`${freecd}s`, freetimes, slotnum];

/** The yard of the war devices. */
export class DevicesBuildVo extends BuildVo {
  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const row = getBuildDataByLv(level);
    return named(this, row && [...valuesOf(row), `${(100 * Number(row.strreduction)).toFixed(2)}%`]);
  }

  /** The table has no room for the last value. */
  protected override makeMoreInfo(): LevelCells[] {
    return levelTable(this, valuesOf);
  }
}
