import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Arena, BloodWar, KingBattle } = ControllerConst;

testScreens(Arena, BloodWar, KingBattle);
