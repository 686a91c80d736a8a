import { BuildId } from '#framework/ids/BuildId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { opens } from '#modules/build/build/ring/deeds.ts';
import { DevicesBuildVo } from './DevicesBuildVo.ts';

addBuilding([BuildId.DEVICES], {
  record: DevicesBuildVo,
  deeds: { [BuildActionType.ENTER]: opens(ViewConst.DevicesMainView, false) },
});
