import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { CityWall, Devices, Official, Prison, Production, Ship, Storage } = ControllerConst;

testScreens(CityWall, Devices, Official, Prison, Production, Ship, Storage);
