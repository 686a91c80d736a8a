import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BuildDecorateView } from './decorate/BuildDecorateView.ts';
import { BuildDetailView } from './details/BuildDetailView.ts';
import { BuildMoreInfoView } from './details/BuildMoreInfoView.ts';
import { BuildReformView } from './reform/BuildReformView.ts';
import { SpeedUpView } from './speedUp/SpeedUpView.ts';
import { BuildUpgradeView } from './upgrade/BuildUpgradeView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BuildDetail]: BuildDetailView;
    [ViewConst.BuildMoreInfo]: BuildMoreInfoView;
    [ViewConst.BuildUpgrade]: BuildUpgradeView;
    [ViewConst.BuildReformView]: BuildReformView;
    [ViewConst.BuildDecorateView]: BuildDecorateView;
    [ViewConst.SpeedUp]: SpeedUpView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.BuildDetail, { BuildDetailView }, UI_Main],
  [ViewConst.BuildMoreInfo, { BuildMoreInfoView }, UI_Popup],
  [ViewConst.BuildUpgrade, { BuildUpgradeView }, UI_Main],
  [ViewConst.BuildReformView, { BuildReformView }, UI_Popup],
  [ViewConst.BuildDecorateView, { BuildDecorateView }, UI_Main],
  [ViewConst.SpeedUp, { SpeedUpView }, UI_Popup],
];
