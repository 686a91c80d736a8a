import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BattleView } from './chapters/BattleView.ts';
import { ChapterPassView } from './chapters/ChapterPassView.ts';
import { ChapterPostView } from './chapters/ChapterPostView.ts';
import { BoxDetailView } from './posts/BoxDetailView.ts';
import { BuyChallengeTimesView } from './posts/BuyChallengeTimesView.ts';
import { PostDetailView } from './posts/PostDetailView.ts';
import { SweepPostView } from './posts/SweepPostView.ts';
import { GuideAnimationView } from './prologue/GuideAnimationView.ts';
import { GuideChapterView } from './prologue/GuideChapterView.ts';
import { BattleFailView } from './results/BattleFailView.ts';
import { BattleSuccessView } from './results/BattleSuccessView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Battle]: BattleView;
    [ViewConst.ChapterPost]: ChapterPostView;
    [ViewConst.PostDetail]: PostDetailView;
    [ViewConst.SweepPost]: SweepPostView;
    [ViewConst.BuyChallengeTimes]: BuyChallengeTimesView;
    [ViewConst.BoxDetail]: BoxDetailView;
    [ViewConst.BattleSuccess]: BattleSuccessView;
    [ViewConst.BattleFail]: BattleFailView;
    [ViewConst.ChapterPass]: ChapterPassView;
    [ViewConst.GuideChapter]: GuideChapterView;
    [ViewConst.GuideAnimationView]: GuideAnimationView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.Battle, { BattleView }, UI_Main],
  [ViewConst.ChapterPost, { ChapterPostView }, UI_Main],
  [ViewConst.PostDetail, { PostDetailView }, UI_Main],
  [ViewConst.SweepPost, { SweepPostView }, UI_Main],
  [ViewConst.BuyChallengeTimes, { BuyChallengeTimesView }, UI_Popup],
  [ViewConst.BoxDetail, { BoxDetailView }, UI_Popup],
  [ViewConst.BattleSuccess, { BattleSuccessView }, UI_Main],
  [ViewConst.BattleFail, { BattleFailView }, UI_Main],
  [ViewConst.ChapterPass, { ChapterPassView }, UI_Popup],
  [ViewConst.GuideChapter, { GuideChapterView }, UI_Main],
  [ViewConst.GuideAnimationView, { GuideAnimationView }, UI_Popup],
];
