import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BossMainView } from './BossMainView.ts';
import { BossWarningView } from './BossWarningView.ts';
import type { BossBattleView } from './battle/BossBattleView.ts';
import type { BossRewardView } from './rewards/BossRewardView.ts';
import { BossSweapView } from './rewards/BossSweapView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BossMain]: BossMainView;
    [ViewConst.BossBattle]: BossBattleView;
    [ViewConst.BossReward]: BossRewardView;
    [ViewConst.BossSweap]: BossSweapView;
    [ViewConst.BossWarn]: BossWarningView;
  }
}

export const views: ViewList = [
  [ViewConst.BossMain, { BossMainView }, LayerManager.UI_Main],
  [ViewConst.BossWarn, { BossWarningView }, LayerManager.UI_Tips],
  [ViewConst.BossSweap, { BossSweapView }, LayerManager.UI_Popup],
];
