import { getCountSplitStr } from '#common/text/amounts.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { FeatherConfig } from '#modules/equip/feather/FeatherConfig.ts';
import { BuildConfig } from '../BuildConfig.ts';
import type { LevelRow } from '../tables/rows.ts';
import type { BuildVo } from './BuildVo.ts';

/** What the levels of a building give, as its screens list it. */

/** One thing that a level gives. */
export interface InfoRow {
  readonly key: string;
  /** A number, or a text with its unit. Absent for what has none. */
  readonly value?: number | string;
  /** An amount in an hour. */
  readonly isSuburbOutput?: boolean;
}

/** A level of the table: the level, what it gives, its power. */
export type LevelCells = (number | string)[];

type Values = readonly (number | string)[];

/** Seconds until a feather falls. */
function featherTime({ featherspeed }: LevelRow): string {
  const time = Math.trunc(Number(FeatherConfig.getInitValue('reTime') ?? 0));
  return `${Math.floor(time / (1 + Number(featherspeed)))}s`;
}

/** Values of the only plain buildings that name what their levels give. */
const rows: Readonly<Record<number, (row: LevelRow) => Values>> = {
  [BuildId.FEATHER]: (row) => [row.feather, row.summon1, featherTime(row)],
  [BuildId.DEVICES]: (row) => [`${row.freecd}s`, row.freetimes, row.slotnum],
};
/** What the table has no room for. */
const furtherValues = ({ id }: BuildVo, row: LevelRow): Values =>
  id === BuildId.DEVICES ? [`${(100 * row.strreduction).toFixed(2)}%`] : [];

export function infoRows(building: BuildVo, level: number): InfoRow[] {
  const valuesOf = rows[building.id];
  if (!valuesOf) return [];
  const row = BuildConfig.getBuildDataByLv(level);
  return named(building, row && [...valuesOf(row), ...furtherValues(building, row)]);
}

/** Names with their values; without values all are 0, as before the first level. */
export const named = ({ introduction = [] }: BuildVo, values: Values | undefined): InfoRow[] =>
  introduction.map((key, at) => {
    const value = values ? values[at] : 0;
    return value === undefined ? { key } : { key, value };
  });

/** A line for each level, with the power of the building behind the values. */
export const levelTable = (
  building: BuildVo,
  valuesAt: (row: LevelRow) => Values = rows[building.id] ?? (() => []),
): LevelCells[] =>
  Object.values(BuildConfig.data)
    .map((row) => [row.id, ...valuesAt(row), getCountSplitStr(Math.floor(row.strength * building.strengthPram))])
    .sort(([a], [b]) => Number(a) - Number(b));
