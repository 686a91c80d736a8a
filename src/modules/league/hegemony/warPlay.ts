import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, open } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.LeagueHegemony, {
  enter: open(ViewConst.LeagueHegemony),
  dot: () => modelOf(ControllerConst.LeagueHegemony)?.getRedNum(),
});
