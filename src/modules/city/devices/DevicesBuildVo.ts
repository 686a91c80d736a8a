import { formatPercent } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable, named } from '#modules/build/build/records/details.ts';
import { getBuildDataByLv } from '#modules/build/build/tables/levels.ts';
import type { LevelRow } from '#modules/build/build/tables/rows.ts';

const valuesOf = ({ freecd, freetimes, slotnum }: LevelRow) => [
  DateUtils.formatByType(1000 * Number(freecd), 5),
  freetimes,
  slotnum,
];

/** The yard of the war devices. */
export class DevicesBuildVo extends BuildVo {
  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const row = getBuildDataByLv(level);
    return named(this, row && [...valuesOf(row), formatPercent(row.strreduction)]);
  }

  /** The table has no room for the last value. */
  protected override makeMoreInfo(): LevelCells[] {
    return levelTable(this, valuesOf);
  }
}
