import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';

/** The offer shows itself once the lord has been in the game for long enough. */
addCityCheck(ControllerConst.SupplyAct, () => modelOf(ControllerConst.SupplyAct)?.showWhenDue());
