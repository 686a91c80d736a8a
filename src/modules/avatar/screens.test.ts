import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Avatar, Buff, Currency } = ControllerConst;

testScreens(Avatar, Buff, Currency);
