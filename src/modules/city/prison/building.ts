import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { PrisonBuildVo } from './PrisonBuildVo.ts';

const model = () => modelOf(ControllerConst.Prison);

addBuilding(BuildId.PRISON, {
  record: PrisonBuildVo,
  signs: [
    {
      kind: BuildBubbleType.PRISON_CAPTURE,
      isDue: () => Number(model()?.getCustodyNum()) > 0,
      tapped: () => App.ViewManager.open(ViewConst.PrisonMain, PrisonerType.CAPTIVE),
    },
    {
      kind: BuildBubbleType.PRISON_CAPTURED,
      isDue: () => Number(model()?.getCapturedNum()) > 0,
      tapped: () => App.ViewManager.open(ViewConst.PrisonMain, PrisonerType.CAPTURED),
    },
  ],
  enter: () => App.ViewManager.open(ViewConst.PrisonMain),
});
