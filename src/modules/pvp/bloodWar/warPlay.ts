import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, open, withValue } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.War, {
  enter: open(ViewConst.BloodWarMain),
  dot: () => modelOf(ControllerConst.BloodWar)?.getRedNum(),
  line: withValue(() => modelOf(ControllerConst.BloodWar)?.getLefttime()),
  finger: 'bloodwar_enter_btn',
});
