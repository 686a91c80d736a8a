import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ArenaMainView } from './ArenaMainView.ts';
import type { ArenaChallengeView } from './challenge/ArenaChallengeView.ts';
import { ArenaFightResultView } from './challenge/ArenaFightResultView.ts';
import { ArenaRankUpRewardView } from './challenge/ArenaRankUpRewardView.ts';
import { ArenaSetEmBattleGuideView } from './challenge/ArenaSetEmBattleGuideView.ts';
import { BuyArenaChallengeTimeView } from './challenge/BuyArenaChallengeTimeView.ts';
import { RulesView } from './RulesView.ts';
import type { ArenaLuckyRankView } from './ranks/ArenaLuckyRankView.ts';
import type { ArenaRankMainView } from './ranks/ArenaRankMainView.ts';
import type { ArenaRankView } from './ranks/ArenaRankView.ts';
import { ArenaReportDetailView } from './reports/ArenaReportDetailView.ts';
import { ArenaReportView } from './reports/ArenaReportView.ts';
import type { ArenaRewardMainView } from './rewards/ArenaRewardMainView.ts';
import type { ArenaLuckyRewardView, ArenaRankRewardView, ArenaScoreRewardView } from './rewards/rewardViews.ts';
import type { ArenaShopView } from './shop/ArenaShopView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArenaMain]: ArenaMainView;
    [ViewConst.ArenaChallenge]: ArenaChallengeView;
    [ViewConst.ArenaRankMain]: ArenaRankMainView;
    [ViewConst.ArenaRankView]: ArenaRankView;
    [ViewConst.ArenaLuckyRankView]: ArenaLuckyRankView;
    [ViewConst.ArenaRewardMain]: ArenaRewardMainView;
    [ViewConst.ArenaScoreRewardView]: ArenaScoreRewardView;
    [ViewConst.ArenaRankRewardView]: ArenaRankRewardView;
    [ViewConst.ArenaLuckyRewardView]: ArenaLuckyRewardView;
    [ViewConst.ArenaShop]: ArenaShopView;
    [ViewConst.ArenaReportView]: ArenaReportView;
    [ViewConst.ArenaReportDetailView]: ArenaReportDetailView;
    [ViewConst.BuyArenaChallengeTime]: BuyArenaChallengeTimeView;
    [ViewConst.RulesView]: RulesView;
    [ViewConst.ArenaFightResult]: ArenaFightResultView;
    [ViewConst.ArenaRankUpRewardView]: ArenaRankUpRewardView;
    [ViewConst.ArenaSetEmBattleGuide]: ArenaSetEmBattleGuideView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.ArenaMain, { ArenaMainView }, UI_Main],
  [ViewConst.ArenaReportView, { ArenaReportView }, UI_Main],
  [ViewConst.BuyArenaChallengeTime, { BuyArenaChallengeTimeView }, UI_Main],
  [ViewConst.RulesView, { RulesView }, UI_Main],
  [ViewConst.ArenaReportDetailView, { ArenaReportDetailView }, UI_Main],
  [ViewConst.ArenaFightResult, { ArenaFightResultView }, UI_Main],
  [ViewConst.ArenaSetEmBattleGuide, { ArenaSetEmBattleGuideView }, UI_Popup],
  [ViewConst.ArenaRankUpRewardView, { ArenaRankUpRewardView }, UI_Main],
];
