import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable, named } from '#modules/build/build/records/details.ts';
import { getBuildDataByLv } from '#modules/build/build/tables/levels.ts';
import type { LevelRow } from '#modules/build/build/tables/rows.ts';
import { FeatherConfig } from '../FeatherConfig.ts';

/** How long until a feather falls. */
function featherTime({ featherspeed }: LevelRow): string {
  const time = Math.trunc(Number(FeatherConfig.getInitValue('reTime') ?? 0));
  return `${Math.floor(time / (1 + Number(featherspeed)))}s`;
}

const valuesOf = (row: LevelRow) => [row.feather, row.summon1, featherTime(row)];

/** The building in which wings are won. */
export class FeatherBuildVo extends BuildVo {
  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const row = getBuildDataByLv(level);
    return named(this, row && valuesOf(row));
  }

  protected override makeMoreInfo(): LevelCells[] {
    return levelTable(this, valuesOf);
  }
}
