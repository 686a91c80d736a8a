import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { MissionBoxRewardView } from './daily/MissionBoxRewardView.ts';
import type { MissionDailyView } from './daily/MissionDailyView.ts';
import type { MissionAchievementView } from './list/MissionAchievementView.ts';
import type { MissionBaseView } from './list/MissionBaseView.ts';
import { MissionMainView } from './MissionMainView.ts';
import { MissionFinishDragonView } from './popups/MissionFinishDragonView.ts';
import { MissionFinishView } from './popups/MissionFinishView.ts';
import { MissionRenameView } from './popups/MissionRenameView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MissionMain]: MissionMainView;
    [ViewConst.MissionBase]: MissionBaseView;
    [ViewConst.MissionDaily]: MissionDailyView;
    [ViewConst.MissionAchievement]: MissionAchievementView;
    [ViewConst.MissionBoxReward]: MissionBoxRewardView;
    [ViewConst.MissionFinish]: MissionFinishView;
    [ViewConst.MissionFinishDragon]: MissionFinishDragonView;
    [ViewConst.MissionRenameView]: MissionRenameView;
  }
}

export const views: ViewList = [
  [ViewConst.MissionMain, { MissionMainView }, LayerManager.UI_Main],
  [ViewConst.MissionBoxReward, { MissionBoxRewardView }, LayerManager.UI_Popup],
  [ViewConst.MissionFinish, { MissionFinishView }, LayerManager.UI_Popup],
  [ViewConst.MissionFinishDragon, { MissionFinishDragonView }, LayerManager.UI_Popup],
  [ViewConst.MissionRenameView, { MissionRenameView }, LayerManager.UI_Popup],
];
