import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { featureOf } from '#modules/build/build/features.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';

const silent: readonly number[] = [BuildId.ORDNANCE, BuildId.WHARF];

/** What a tap on a building leads to. Those without levels lead to their screen at once. */
export function openBuilding(building: BuildVo): void {
  const feature = featureOf(building);
  if (building.canUp !== 0)
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
  else if (feature?.enter) feature.enter();
  else if (!silent.includes(building.id)) Toast.showTipsDownToUp(App.tr('直接打开建筑界面'));
}
