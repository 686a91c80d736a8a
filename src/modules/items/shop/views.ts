import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BatchBuyView } from './BatchBuyView.ts';
import { BuyShopGoodView } from './BuyShopGoodView.ts';
import { ShopMainView } from './ShopMainView.ts';
import { ShopQuickBuyView } from './ShopQuickBuyView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ShopMain]: ShopMainView;
    [ViewConst.BuyShopGood]: BuyShopGoodView;
    [ViewConst.BatchBuy]: BatchBuyView;
    [ViewConst.ShopQuickBuy]: ShopQuickBuyView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.ShopMain, { ShopMainView }, UI_Main],
  [ViewConst.BuyShopGood, { BuyShopGoodView }, UI_Popup],
  [ViewConst.BatchBuy, { BatchBuyView }, UI_Popup],
  [ViewConst.ShopQuickBuy, { ShopQuickBuyView }, UI_Popup],
];
