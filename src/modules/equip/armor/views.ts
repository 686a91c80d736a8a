import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ArmorSuitEffectTips } from './positions/ArmorSuitEffectTips.ts';
import type { ArmorView } from './positions/ArmorView.ts';
import { ArmorBuildView } from './screens/ArmorBuildView.ts';
import { ArmorDetailView } from './screens/ArmorDetailView.ts';
import { ArmorEnhancedView } from './screens/ArmorEnhancedView.ts';
import type { ArmorPackView } from './screens/ArmorPackView.ts';
import { MyArmorView } from './screens/MyArmorView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArmorBuildView]: ArmorBuildView;
    [ViewConst.ArmorView]: ArmorView;
    [ViewConst.ArmorDepotView]: ArmorPackView;
    [ViewConst.MyArmorView]: MyArmorView;
    [ViewConst.ArmorDetailView]: ArmorDetailView;
    [ViewConst.ArmorSuitEffectTips]: ArmorSuitEffectTips;
    [ViewConst.ArmorEnhancedView]: ArmorEnhancedView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.ArmorBuildView, { ArmorBuildView }, UI_Main],
  [ViewConst.MyArmorView, { MyArmorView }, UI_Main],
  [ViewConst.ArmorDetailView, { ArmorDetailView }, UI_Popup],
  [ViewConst.ArmorSuitEffectTips, { ArmorSuitEffectTips }, UI_Popup],
  [ViewConst.ArmorEnhancedView, { ArmorEnhancedView }, UI_Popup],
];
