import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { CentralPlainsAwardContView } from './awards/CentralPlainsAwardContView.ts';
import type { CentralPlainsAwardView } from './awards/CentralPlainsAwardView.ts';
import { CentralPlainsMainView } from './CentralPlainsMainView.ts';
import type { CentralPlainsShopView } from './CentralPlainsShopView.ts';
import type { CentralPlainsJoinView } from './join/CentralPlainsJoinView.ts';
import { CentralPlainsPopupView } from './join/CentralPlainsPopupView.ts';
import { CentralPlainsGameView } from './map/CentralPlainsGameView.ts';
import type { CentralPlainsRankContView } from './ranks/CentralPlainsRankContView.ts';
import type { CentralPlainsRankView } from './ranks/CentralPlainsRankView.ts';
import { CentralPlainsReportView } from './reports/CentralPlainsReportView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CentralPlainsMainView]: CentralPlainsMainView;
    [ViewConst.CentralPlainsJoinView]: CentralPlainsJoinView;
    [ViewConst.CentralPlainsRankView]: CentralPlainsRankView;
    [ViewConst.CentralPlainsFeatRank]: CentralPlainsRankContView;
    [ViewConst.CentralPlainsWinRank]: CentralPlainsRankContView;
    [ViewConst.CentralPlainsAwardView]: CentralPlainsAwardView;
    [ViewConst.CentralPlainsFeatAward]: CentralPlainsAwardContView;
    [ViewConst.CentralPlainsWinAward]: CentralPlainsAwardContView;
    [ViewConst.CentralPlainsTaskAward]: CentralPlainsAwardContView;
    [ViewConst.CentralPlainsShopView]: CentralPlainsShopView;
    [ViewConst.CentralPlainsPopupView]: CentralPlainsPopupView;
    [ViewConst.CentralPlainsGameView]: CentralPlainsGameView;
    [ViewConst.CentralPlainsReportView]: CentralPlainsReportView;
  }
}

export const views: ViewList = [
  [ViewConst.CentralPlainsMainView, { CentralPlainsMainView }, LayerManager.UI_Main],
  [ViewConst.CentralPlainsPopupView, { CentralPlainsPopupView }, LayerManager.UI_Popup],
  [ViewConst.CentralPlainsGameView, { CentralPlainsGameView }, LayerManager.UI_Main],
  [ViewConst.CentralPlainsReportView, { CentralPlainsReportView }, LayerManager.UI_Main],
];
