import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { FeatherConst } from './FeatherConst.ts';
import { FeatherBuildVo } from './records/FeatherBuildVo.ts';

const model = () => modelOf(ControllerConst.Feather);
const enter = () => App.ViewManager.open(ViewConst.FeatherMain);

addBuilding(BuildId.FEATHER, {
  record: FeatherBuildVo,
  signs: [{ kind: BuildBubbleType.FEATHER, isDue: () => model()?.isCanCallFeather(), tapped: enter }],
  enter,
});

/** No feather is under way while there is no time left to tell. */
addCityCheck(ControllerConst.Feather, () => {
  const left: number | null | undefined = model()?.featherConfVo?.getLeftCD();
  if (typeof left === 'number' && left <= 0)
    App.ControllerManager.applyFunc(ControllerConst.Feather, FeatherConst.FEATHER_GENERATE_REQ);
});
