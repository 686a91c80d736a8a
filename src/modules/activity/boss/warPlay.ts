import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, openIf } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.Boss, {
  enter: openIf(SystemId.worldBoss, ViewConst.BossMain),
  dot: () => modelOf(ControllerConst.Boss)?.getRedNum(),
});
