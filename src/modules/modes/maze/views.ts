import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { MazeView } from './main/MazeView.ts';
import { MazeInfoView } from './panels/MazeInfoView.ts';
import { MazeOfflineView } from './rewards/MazeOfflineView.ts';
import type { MazeRankView } from './rewards/MazeRankView.ts';
import { MazeRewardView } from './rewards/MazeRewardView.ts';
import type { MazeStageRewardView } from './rewards/MazeStageRewardView.ts';
import type { MazeSubRewardView } from './rewards/MazeSubRewardView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Maze]: MazeView;
    [ViewConst.MazeInfo]: MazeInfoView;
    [ViewConst.MazeOnline]: MazeOfflineView;
    [ViewConst.MazeReward]: MazeRewardView;
    [ViewConst.MazeStageReward]: MazeStageRewardView;
    [ViewConst.MazeSubReward]: MazeSubRewardView;
    [ViewConst.MazeRank]: MazeRankView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

/** The panels of heroes and lord belong to the main screen. */
export const views: ViewList = [
  [ViewConst.MazeOnline, { MazeOfflineView }, UI_Popup],
  [ViewConst.MazeReward, { MazeRewardView }, UI_Popup],
  [ViewConst.MazeInfo, { MazeInfoView }, UI_Popup],
  [ViewConst.Maze, { MazeView }, UI_Main],
];
