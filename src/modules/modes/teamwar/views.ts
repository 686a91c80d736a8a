import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { CommonBuyView } from './lobby/CommonBuyView.ts';
import { TeamwarReadyView } from './lobby/TeamwarReadyView.ts';
import type { TeamwarView } from './lobby/TeamwarView.ts';
import { TeamwarAtkDetailView } from './reports/TeamwarAtkDetailView.ts';
import type { TeamwarReportView } from './reports/TeamwarReportView.ts';
import { TeamwarMainView } from './TeamwarMainView.ts';
import type { TeamwarRankView } from './TeamwarRankView.ts';
import type { TeamwarRewardView } from './TeamwarRewardView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TeamwarMainView]: TeamwarMainView;
    [ViewConst.TeamwarView]: TeamwarView;
    [ViewConst.TeamwarReadyView]: TeamwarReadyView;
    [ViewConst.TeamwarReportView]: TeamwarReportView;
    [ViewConst.TeamwarRankView]: TeamwarRankView;
    [ViewConst.TeamwarRewardView]: TeamwarRewardView;
    [ViewConst.CommonBuyView]: CommonBuyView;
    [ViewConst.TeamwarAtkDetailView]: TeamwarAtkDetailView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.TeamwarMainView, { TeamwarMainView }, UI_Main],
  [ViewConst.TeamwarReadyView, { TeamwarReadyView }, UI_Main],
  [ViewConst.TeamwarAtkDetailView, { TeamwarAtkDetailView }, UI_Main],
  [ViewConst.CommonBuyView, { CommonBuyView }, UI_Popup],
];
