import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, open, withValue } from '../warhall/plays.ts';
import { WarPlayConst } from '../warhall/WarHallConst.ts';

addPlay(WarPlayConst.PASSGENERAL, {
  enter: open(ViewConst.PassKillGeneralMain),
  dot: () => modelOf(ControllerConst.PassKillGeneral)?.getLeftResetNum(),
  line: withValue(() => modelOf(ControllerConst.PassKillGeneral)?.getLeftResetNum()),
  finger: 'passGeneral_enter_btn',
});
