import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { opens } from '#modules/build/build/ring/deeds.ts';
import { FeatherConst } from './FeatherConst.ts';
import { FeatherBuildVo } from './records/FeatherBuildVo.ts';

addBuilding([BuildId.FEATHER], {
  record: FeatherBuildVo,
  deeds: { [BuildActionType.ENTER]: opens(ViewConst.FeatherMain, false) },
});

/** No feather is under way while there is no time left to tell. */
addCityCheck(ControllerConst.Feather, (pace) => {
  const left: number | null | undefined = modelOf(ControllerConst.Feather)?.featherConfVo?.getLeftCD();
  if (typeof left === 'number' && left <= 0 && pace.isDue('feather'))
    App.ControllerManager.applyFunc(ControllerConst.Feather, FeatherConst.FEATHER_GENERATE_REQ);
});
