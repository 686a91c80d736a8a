import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewClass } from '#framework/view/Views.ts';

import { BuildDecorateView } from './decorate/BuildDecorateView.ts';
import { BuildDetailView } from './details/BuildDetailView.ts';
import { BuildMoreInfoView } from './details/BuildMoreInfoView.ts';
import { BuildReformView } from './reform/BuildReformView.ts';
import { SpeedUpView } from './speedUp/SpeedUpView.ts';
import { BuildUpgradeView } from './upgrade/BuildUpgradeView.ts';

const { UI_Main, UI_Popup } = LayerManager;

/** All screens of the module, each with the layer on which it stands. */
const views: readonly (readonly [id: number, view: ViewClass, layer: Group])[] = [
  [ViewConst.BuildDetail, { BuildDetailView }, UI_Main],
  [ViewConst.BuildMoreInfo, { BuildMoreInfoView }, UI_Popup],
  [ViewConst.BuildUpgrade, { BuildUpgradeView }, UI_Main],
  [ViewConst.BuildReformView, { BuildReformView }, UI_Popup],
  [ViewConst.BuildDecorateView, { BuildDecorateView }, UI_Main],
  [ViewConst.SpeedUp, { SpeedUpView }, UI_Popup],
];

export function registerViews(controller: BaseController): void {
  for (const [id, view, layer] of views) App.ViewManager.register(id, view, controller, layer);
}
