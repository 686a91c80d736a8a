import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { PassGeneralReportView } from './PassGeneralReportView.ts';
import { PassGeneralSelectHeroView } from './PassGeneralSelectHeroView.ts';
import { PassKillGeneralMainView } from './PassKillGeneralMainView.ts';
import type { PassGeneralShopView } from './shop/PassGeneralShopView.ts';
import type { PassGeneralView } from './stage/PassGeneralView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PassKillGeneralMain]: PassKillGeneralMainView;
    [ViewConst.PassGeneral]: PassGeneralView;
    [ViewConst.PassGeneralReport]: PassGeneralReportView;
    [ViewConst.PassGeneralSelectHeroView]: PassGeneralSelectHeroView;
    [ViewConst.PassGeneralShop]: PassGeneralShopView;
  }
}

export const views: ViewList = [
  [ViewConst.PassKillGeneralMain, { PassKillGeneralMainView }, LayerManager.UI_Main],
  [ViewConst.PassGeneralSelectHeroView, { PassGeneralSelectHeroView }, LayerManager.UI_Popup],
];
