import { BuildId } from '#framework/ids/BuildId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { opens } from '#modules/build/build/ring/deeds.ts';
import { StorageVo } from './StorageVo.ts';

addBuilding([BuildId.WAREHOUSE], {
  record: StorageVo,
  deeds: { [BuildActionType.ENTER]: opens(ViewConst.StorageView, false) },
});
