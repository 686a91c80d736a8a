import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, openIf, withValue } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.ARENA, {
  enter: openIf(SystemId.arena, ViewConst.ArenaMain),
  dot: () => modelOf(ControllerConst.Arena)?.getWarHallRed(),
  line: withValue(() => modelOf(ControllerConst.Arena)?.c),
  winner: 'af',
});
