/*
 * Registers the guide switch that holds while no artifact is worn; it also holds when there is no
 * artifact model.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GUIDE_SWICH_TYPE } from '#framework/ids/GuideConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addSwitches } from '#modules/mission/guide/steps/switches.ts';

addSwitches({
  [GUIDE_SWICH_TYPE.No_Hero_Equiped_Artifact]: {
    holds: () => !modelOf(ControllerConst.Artifact)?.getHasArtifactEquiped(),
    stepAt: 0,
  },
});
