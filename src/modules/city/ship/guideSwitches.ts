import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GUIDE_SWICH_TYPE } from '#framework/ids/GuideConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addSwitches } from '#modules/mission/guide/steps/switches.ts';

const ship = () => modelOf(ControllerConst.Ship);

addSwitches({
  [GUIDE_SWICH_TYPE.No_Pirate]: { holds: () => !(ship()?.st === 1 && ship()?.ty === 2), stepAt: 0 },
});
