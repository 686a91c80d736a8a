import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { PrewarDrillBuyView } from './buy/PrewarDrillBuyView.ts';
import { PrewarDrillDetailView } from './PrewarDrillDetailView.ts';
import { PrewarDrillSweepView } from './PrewarDrillSweepView.ts';
import { PrewarDrillView } from './PrewarDrillView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PrewarDrillView]: PrewarDrillView;
    [ViewConst.PrewarDrillBuyView]: PrewarDrillBuyView;
    [ViewConst.PrewarDrillDetailView]: PrewarDrillDetailView;
    [ViewConst.PrewarDrillSweepView]: PrewarDrillSweepView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.PrewarDrillView, { PrewarDrillView }, UI_Main],
  [ViewConst.PrewarDrillBuyView, { PrewarDrillBuyView }, UI_Popup],
  [ViewConst.PrewarDrillDetailView, { PrewarDrillDetailView }, UI_Popup],
  [ViewConst.PrewarDrillSweepView, { PrewarDrillSweepView }, UI_Popup],
];
