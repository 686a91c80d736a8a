import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GUIDE_SWICH_TYPE } from '#framework/ids/GuideConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { addSwitches } from '#modules/mission/guide/steps/switches.ts';

const league = () => modelOf(ControllerConst.League);

addSwitches({
  [GUIDE_SWICH_TYPE.League_NoRecommend]: { holds: () => lord()?.jl !== 0 || !!league()?.isShowFirst, stepAt: 0 },
  [GUIDE_SWICH_TYPE.No_League]: { holds: () => !league()?.getLeague(), stepAt: 0 },
});
