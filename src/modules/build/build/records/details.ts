import { formatCount } from '#common/text/numbers.ts';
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

/** Names with their values; without values all are 0, as before the first level. */
export const named = ({ introduction = [] }: BuildVo, values: Values | undefined): InfoRow[] =>
  introduction.map((key, at) => {
    const value = values ? values[at] : 0;
    return value === undefined ? { key } : { key, value };
  });

/** A line for each level, with the power of the building behind the values. */
export const levelTable = (building: BuildVo, valuesAt: (row: LevelRow) => Values = () => []): LevelCells[] =>
  Object.values(BuildConfig.data)
    .map((row) => [row.id, ...valuesAt(row), formatCount(Math.floor(row.strength * building.strengthPram))])
    .sort(([a], [b]) => Number(a) - Number(b));
