import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { TreasureBoxDetailView } from './boxes/TreasureBoxDetailView.ts';
import { UseTreasureBoxView } from './boxes/UseTreasureBoxView.ts';
import { PackEquipFilterView } from './gear/PackEquipFilterView.ts';
import { PackMainView } from './screen/PackMainView.ts';
import { ItemUseView } from './use/ItemUseView.ts';
import { UseAllResourceItemView } from './use/UseAllResourceItemView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PackMainView]: PackMainView;
    [ViewConst.ItemUseView]: ItemUseView;
    [ViewConst.UseAllResourceItemView]: UseAllResourceItemView;
    [ViewConst.UseTreasureBoxView]: UseTreasureBoxView;
    [ViewConst.TreasureBoxDetail]: TreasureBoxDetailView;
    [ViewConst.PackEquipFilter]: PackEquipFilterView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.PackMainView, { PackMainView }, UI_Main],
  [ViewConst.ItemUseView, { ItemUseView }, UI_Popup],
  [ViewConst.UseAllResourceItemView, { UseAllResourceItemView }, UI_Popup],
  [ViewConst.UseTreasureBoxView, { UseTreasureBoxView }, UI_Popup],
  [ViewConst.TreasureBoxDetail, { TreasureBoxDetailView }, UI_Popup],
  [ViewConst.PackEquipFilter, { PackEquipFilterView }, UI_Popup],
];
