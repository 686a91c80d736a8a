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
