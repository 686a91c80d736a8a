import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewClass } from '#framework/view/Views.ts';
import { TreasureBoxDetailView } from './boxes/TreasureBoxDetailView.ts';
import { UseTreasureBoxView } from './boxes/UseTreasureBoxView.ts';
import { PackEquipFilterView } from './gear/PackEquipFilterView.ts';
import { PackMainView } from './screen/PackMainView.ts';
import { ItemUseView } from './use/ItemUseView.ts';
import { UseAllResourceItemView } from './use/UseAllResourceItemView.ts';

const { UI_Main, UI_Popup } = LayerManager;

/** All screens of the module, each with the layer on which it stands. */
const views: readonly (readonly [id: number, view: ViewClass, layer: Group])[] = [
  [ViewConst.PackMainView, { PackMainView }, UI_Main],
  [ViewConst.ItemUseView, { ItemUseView }, UI_Popup],
  [ViewConst.UseAllResourceItemView, { UseAllResourceItemView }, UI_Popup],
  [ViewConst.UseTreasureBoxView, { UseTreasureBoxView }, UI_Popup],
  [ViewConst.TreasureBoxDetail, { TreasureBoxDetailView }, UI_Popup],
  [ViewConst.PackEquipFilter, { PackEquipFilterView }, UI_Popup],
];

export function registerViews(controller: BaseController): void {
  for (const [id, view, layer] of views) App.ViewManager.register(id, view, controller, layer);
}
