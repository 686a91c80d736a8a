import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Altar, Battle, Boat, Maze, PassKillGeneral, Teamwar, WarDrill, WarHall } = ControllerConst;

testScreens(Altar, Battle, Boat, Maze, PassKillGeneral, Teamwar, WarDrill, WarHall);
