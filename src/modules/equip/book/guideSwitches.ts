import { GUIDE_SWICH_TYPE } from '#framework/ids/GuideConst.ts';
import { addSwitches } from '#modules/mission/guide/steps/switches.ts';
import { BookUtil } from './BookUtil.ts';

addSwitches({
  [GUIDE_SWICH_TYPE.Book_Ready]: {
    holds: ([army = 0, position = 0]) => !!BookUtil.getEquipBookByArmyAndPos(army, position),
    stepAt: 2,
  },
});
