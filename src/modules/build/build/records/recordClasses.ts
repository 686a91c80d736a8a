import { BuildId } from '#framework/ids/BuildId.ts';
import { featureOf } from '../features.ts';
import type { BaseRow } from '../tables/rows.ts';
import { BuildVo } from './BuildVo.ts';
import { SuburbVo } from './SuburbVo.ts';

/** The record of a building. The mine stands in the city, but yields like the plots outside its walls. */
export const recordFor = (row: BaseRow): BuildVo =>
  new (row.id === BuildId.GEM ? SuburbVo : (featureOf(row)?.record ?? BuildVo))(row);
