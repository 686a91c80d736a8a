import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BloodWarMainView } from './BloodWarMainView.ts';
import { BloodWarRpDetailView } from './reports/BloodWarRpDetailView.ts';
import type { BloodWarRpView } from './reports/BloodWarRpView.ts';
import type { BloodWarRankView, BloodWarRewardView } from './reports/rankViews.ts';
import type { BloodWarBigView } from './run/BloodWarBigView.ts';
import { BloodWarOfflineView } from './run/BloodWarOfflineView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BloodWarMain]: BloodWarMainView;
    [ViewConst.BloodWarBig]: BloodWarBigView;
    [ViewConst.BloodWarReport]: BloodWarRpView;
    [ViewConst.BloodWarRank]: BloodWarRankView;
    [ViewConst.BloodWarReward]: BloodWarRewardView;
    [ViewConst.BloodWarReportDetail]: BloodWarRpDetailView;
    [ViewConst.BloodWarOffline]: BloodWarOfflineView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [
  [ViewConst.BloodWarMain, { BloodWarMainView }, UI_Main],
  [ViewConst.BloodWarReportDetail, { BloodWarRpDetailView }, UI_Main],
  [ViewConst.BloodWarOffline, { BloodWarOfflineView }, UI_Main],
];
