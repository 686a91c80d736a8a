import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';

/** The offer shows itself after so many seconds in the game. */
addCityCheck(ControllerConst.SupplyAct, () => modelOf(ControllerConst.SupplyAct)?.showWhenDue());
