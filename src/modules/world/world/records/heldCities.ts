import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeldCity } from '../../main/model/SysCityWar.ts';

/** The server tells only the name of who holds a city; no two alliances have the same. */
export const isOwn = ({ ln }: HeldCity): boolean => !!ln && ln === modelOf(ControllerConst.League)?.getLeague()?.name;

/** Those of the own alliance first, then those that are fought over, can be attacked, are at peace. */
export const byConcern = (cities: readonly HeldCity[]): HeldCity[] =>
  cities.toSorted((one, other) => Number(isOwn(other)) - Number(isOwn(one)) || other.st - one.st);
