import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

export const isInLeague = (): boolean => !!modelOf(ControllerConst.League)?.getLeague();
