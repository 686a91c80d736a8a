import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { SysCityWarArmyView } from './battleground/SysCityWarArmyView.ts';
import { SysCityWarView } from './battleground/SysCityWarView.ts';
import type { SysCityWarActivityAwardView } from './event/SysCityWarActivityAwardView.ts';
import type { SysCityWarActivityIntroduceView } from './event/SysCityWarActivityIntroduceView.ts';
import type { SysCityWarActivityRankView } from './event/SysCityWarActivityRankView.ts';
import type { SysCityWarActivityReportView } from './event/SysCityWarActivityReportView.ts';
import { SysCityWarActivityView } from './event/SysCityWarActivityView.ts';
import { SysCityDetailView } from './SysCityDetailView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SysCityDetail]: SysCityDetailView;
    [ViewConst.SysCityWar]: SysCityWarView;
    [ViewConst.SysCityWarArmy]: SysCityWarArmyView;
    [ViewConst.SysCityWarActivity]: SysCityWarActivityView;
    [ViewConst.SysCityWarActivityIntroduce]: SysCityWarActivityIntroduceView;
    [ViewConst.SysCityWarActivityReport]: SysCityWarActivityReportView;
    [ViewConst.SysCityWarActivityRank]: SysCityWarActivityRankView;
    [ViewConst.SysCityWarActivityAward]: SysCityWarActivityAwardView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const sysCityViews: ViewList = [
  [ViewConst.SysCityDetail, { SysCityDetailView }, UI_Popup],
  [ViewConst.SysCityWar, { SysCityWarView }, UI_Popup],
  [ViewConst.SysCityWarArmy, { SysCityWarArmyView }, UI_Popup],
  [ViewConst.SysCityWarActivity, { SysCityWarActivityView }, UI_Main],
];
