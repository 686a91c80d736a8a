import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ProductInfoView } from './making/ProductInfoView.ts';
import { ProductionMainView } from './making/ProductionMainView.ts';
import type { ProductionView } from './making/ProductionView.ts';
import { ProductSelectItemView } from './making/ProductSelectItemView.ts';
import type { ProductionResolveMainView } from './resolving/ProductionResolveMainView.ts';
import { ProductionResolveView } from './resolving/ProductionResolveView.ts';
import { ProductionScreenView } from './resolving/ProductionScreenView.ts';
import type { ProductionShopView } from './shop/ProductionShopView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ProductionMainView]: ProductionMainView;
    [ViewConst.ProductionView]: ProductionView;
    [ViewConst.ProductInfoView]: ProductInfoView;
    [ViewConst.ProductShopView]: ProductionShopView;
    [ViewConst.ProductResloveMainView]: ProductionResolveMainView;
    [ViewConst.ProductionResolveView]: ProductionResolveView;
    [ViewConst.ProductionScreenView]: ProductionScreenView;
    [ViewConst.ProductSelectItemView]: ProductSelectItemView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.ProductionMainView, { ProductionMainView }, UI_Main],
  [ViewConst.ProductInfoView, { ProductInfoView }, UI_Main],
  [ViewConst.ProductionResolveView, { ProductionResolveView }, UI_Main],
  [ViewConst.ProductionScreenView, { ProductionScreenView }, UI_Main],
  [ViewConst.ProductSelectItemView, { ProductSelectItemView }, UI_Popup],
];
