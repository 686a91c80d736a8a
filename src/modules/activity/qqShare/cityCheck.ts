/*
 * Hooks the share event into the city's timer; without a model the check does nothing.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';

addCityCheck(ControllerConst.QQproShareAct, () => modelOf(ControllerConst.QQproShareAct)?.notifyAndUpdateRed());
