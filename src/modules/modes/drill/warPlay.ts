import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, openIf, withValue } from '../warhall/plays.ts';
import { WarPlayConst } from '../warhall/WarHallConst.ts';

addPlay(WarPlayConst.DRILL, {
  enter: openIf(SystemId.warDrill, ViewConst.PrewarDrillView),
  dot: () => modelOf(ControllerConst.WarDrill)?.dataVo?.rts,
  line: withValue(() => modelOf(ControllerConst.WarDrill)?.dataVo?.rts),
});
