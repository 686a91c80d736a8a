import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Invade, League, LeagueHCross, LeagueHegemony, LeagueTreasure, LeagueWelfare } = ControllerConst;

testScreens(Invade, League, LeagueHCross, LeagueHegemony, LeagueTreasure, LeagueWelfare);
