import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { EquipEnhancedView } from './screens/EquipEnhancedView.ts';
import { EquipInfoView } from './screens/EquipInfoView.ts';
import { EquipShareView } from './screens/EquipShareView.ts';
import { EquipsListView } from './screens/EquipsListView.ts';
import { EquipUnDetailView } from './screens/EquipUnDetailView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.EquipInfoView]: EquipInfoView;
    [ViewConst.EquipUnDetailView]: EquipUnDetailView;
    [ViewConst.EquipsListView]: EquipsListView;
    [ViewConst.EquipEnhancedView]: EquipEnhancedView;
    [ViewConst.EquipShareView]: EquipShareView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.EquipInfoView, { EquipInfoView }, UI_Popup],
  [ViewConst.EquipUnDetailView, { EquipUnDetailView }, UI_Popup],
  [ViewConst.EquipsListView, { EquipsListView }, UI_Popup],
  [ViewConst.EquipEnhancedView, { EquipEnhancedView }, UI_Popup],
  [ViewConst.EquipShareView, { EquipShareView }, UI_Popup],
];
