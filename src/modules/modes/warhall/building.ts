import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { WarHallVo } from './WarHallVo.ts';

const enter = () => App.ViewManager.open(ViewConst.WarHallView);
const isDue = () => modelOf(ControllerConst.WarHall)?.getIsWarHallRed();

addBuilding(BuildId.TACTICALCENTER, {
  record: WarHallVo,
  signs: [{ kind: BuildBubbleType.TACTICALCENTER, isDue, tapped: enter }],
  enter,
});
