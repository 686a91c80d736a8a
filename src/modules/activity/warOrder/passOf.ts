import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** The lord's pass. The views are those of the hub, or of this module: they ask for it in the same way. */
export const passOf = () => modelOf(ControllerConst.WarOrder)?.actData;
