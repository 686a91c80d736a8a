import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, open } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';
import { LeagueHState } from '../hegemony/LeagueHConst.ts';

addPlay(WarPlayConst.LeagueHegemonyCross, {
  enter: open(ViewConst.LeagueHegemonyCross),
  dot: () => modelOf(ControllerConst.LeagueHCross)?.getRedNum(),
  exists: () => modelOf(ControllerConst.LeagueHCross)?.s !== LeagueHState.notExist,
});
