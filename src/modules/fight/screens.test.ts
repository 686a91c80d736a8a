import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Embattle, Fight } = ControllerConst;

testScreens(Embattle, Fight);
