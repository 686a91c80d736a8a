import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Home, Tnoly } = ControllerConst;

testScreens(Home, Tnoly);
