import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeldCity } from '../../main/model/SysCityWar.ts';

/** The server tells only the name of who holds a city; no two alliances have the same. */
export const isOwn = ({ ln }: HeldCity): boolean => !!ln && ln === modelOf(ControllerConst.League)?.getLeague()?.name;
