import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BuildModel } from '../BuildModel.ts';
import type { BuildVo } from './BuildVo.ts';

/** The model of all buildings. Each login has another one. */
export const modelOfCity = (): BuildModel => modelOf(ControllerConst.Build) as BuildModel;

/**
 * The record that the model has of a building now. Screens that stay open over a lost connection hold one of the login
 * before, and those for an empty plot one of their own, which stays.
 */
export function present<Building extends BuildVo>(building: Building): Building {
  const record = modelOfCity().getSomeBuildByCell(building.location);
  return record?.id === building.id ? (record as Building) : building;
}
