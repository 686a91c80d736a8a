import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Pack, Shop } = ControllerConst;

testScreens(Pack, Shop);
