import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { FeatherBuySelectView } from './hall/FeatherBuySelectView.ts';
import type { FeatherBuyView } from './hall/FeatherBuyView.ts';
import { FeatherMainView } from './hall/FeatherMainView.ts';
import type { FeatherSetView } from './hall/FeatherSetView.ts';
import type { FeatherStoreView } from './hall/FeatherStoreView.ts';
import { FeatherDetailView } from './popups/FeatherDetailView.ts';
import { FeatherEnhancedView } from './popups/FeatherEnhancedView.ts';
import { FeatherShowView } from './popups/FeatherShowView.ts';
import { FeatherSoulDetailView } from './popups/FeatherSoulDetailView.ts';
import { SelectFeatherView } from './popups/SelectFeatherView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FeatherMain]: FeatherMainView;
    [ViewConst.FeatherBuy]: FeatherBuyView;
    [ViewConst.FeatherSet]: FeatherSetView;
    [ViewConst.FeatherStore]: FeatherStoreView;
    [ViewConst.FeatherBuySelect]: FeatherBuySelectView;
    [ViewConst.FeatherShowView]: FeatherShowView;
    [ViewConst.FeatherDetailView]: FeatherDetailView;
    [ViewConst.FeatherSoulDetailView]: FeatherSoulDetailView;
    [ViewConst.FeatherEnhancedView]: FeatherEnhancedView;
    [ViewConst.SelectFeatherView]: SelectFeatherView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.FeatherMain, { FeatherMainView }, UI_Main],
  [ViewConst.FeatherBuySelect, { FeatherBuySelectView }, UI_Popup],
  [ViewConst.FeatherShowView, { FeatherShowView }, UI_Popup],
  [ViewConst.FeatherDetailView, { FeatherDetailView }, UI_Popup],
  [ViewConst.FeatherSoulDetailView, { FeatherSoulDetailView }, UI_Popup],
  [ViewConst.FeatherEnhancedView, { FeatherEnhancedView }, UI_Popup],
  [ViewConst.SelectFeatherView, { SelectFeatherView }, UI_Popup],
];
