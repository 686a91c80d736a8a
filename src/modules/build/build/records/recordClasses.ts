import { BuildId } from '#framework/ids/BuildId.ts';
import { PrisonBuildVo } from '#modules/city/prison/PrisonBuildVo.ts';
import { ProductionVo } from '#modules/city/production/ProductionVo.ts';
import { StorageVo } from '#modules/city/storage/StorageVo.ts';
import { CityWallBuildVo } from '#modules/city/wall/CityWallBuildVo.ts';
import { TnolyBuildVo } from '#modules/home/research/TnolyBuildVo.ts';
import { WarHallVo } from '#modules/modes/warhall/WarHallVo.ts';
import { CampVo } from '../../camp/CampVo.ts';
import { HospitalVo } from '../../hospital/HospitalVo.ts';
import type { BaseRow } from '../tables/rows.ts';
import { BuildVo } from './BuildVo.ts';
import { SuburbVo } from './SuburbVo.ts';

/** Buildings that have more to remember than their level. All others have a `BuildVo`. */
const classes: Readonly<Record<number, new (row: BaseRow) => BuildVo>> = {
  [BuildId.INFANTRY]: CampVo,
  [BuildId.SOWAR]: CampVo,
  [BuildId.ARCHER]: CampVo,
  [BuildId.SCHEMER]: CampVo,
  [BuildId.HOSPITAL]: HospitalVo,
  [BuildId.TECHNOLOGY]: TnolyBuildVo,
  [BuildId.CITYWALL]: CityWallBuildVo,
  [BuildId.PRISON]: PrisonBuildVo,
  [BuildId.WAREHOUSE]: StorageVo,
  [BuildId.SMELTERY]: ProductionVo,
  [BuildId.GEM]: SuburbVo,
  [BuildId.TACTICALCENTER]: WarHallVo,
};

export const recordFor = (row: BaseRow): BuildVo => new (classes[row.id] ?? BuildVo)(row);
