import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, openIf } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.ImperialCourt, {
  enter: openIf(SystemId.bounty, ViewConst.ImperialCourtMainView),
  dot: () => modelOf(ControllerConst.ImperialCourt)?.getRedDot(),
  tabDot: () => false,
});
