import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { AllotRecordView } from './AllotRecordView.ts';
import { AllotView } from './AllotView.ts';
import { LeagueWelfareView } from './LeagueWelfareView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueWelfareView]: LeagueWelfareView;
    [ViewConst.WelfareAllotView]: AllotView;
    [ViewConst.LeagueAllotDetailView]: AllotRecordView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.LeagueWelfareView, { LeagueWelfareView }, UI_Popup],
  [ViewConst.WelfareAllotView, { AllotView }, UI_Popup],
  [ViewConst.LeagueAllotDetailView, { AllotRecordView }, UI_Popup],
];
