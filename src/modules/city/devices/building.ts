import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { DevicesBuildVo } from './DevicesBuildVo.ts';

const enter = () => App.ViewManager.open(ViewConst.DevicesMainView);
const model = () => modelOf(ControllerConst.Devices);

addBuilding(BuildId.DEVICES, {
  record: DevicesBuildVo,
  signs: [
    { kind: BuildBubbleType.DEVICES_RECRUIT, isDue: () => Number(model()?.isRecruitRedDot()) > 0, tapped: enter },
    { kind: BuildBubbleType.DEVICES, isDue: () => Number(model()?.isDevicesViewRedDot()) > 0, tapped: enter },
  ],
  enter,
});
