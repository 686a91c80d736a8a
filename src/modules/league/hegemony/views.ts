import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { LeagueHegemonyBattleContView } from './battles/LeagueHegemonyBattleContView.ts';
import type { LeagueHegemonyBattleView } from './battles/LeagueHegemonyBattleView.ts';
import { LeagueHegemonyView } from './LeagueHegemonyView.ts';
import type { LeagueHegemonyRankContView } from './ranks/LeagueHegemonyRankContView.ts';
import type { LeagueHegemonyRankView } from './ranks/LeagueHegemonyRankView.ts';
import type { LeagueHegemonyRewardContView } from './rewards/LeagueHegemonyRewardContView.ts';
import type { LeagueHegemonyRewardView } from './rewards/LeagueHegemonyRewardView.ts';
import { LeagueHegemonyJoinView } from './sign/LeagueHegemonyJoinView.ts';
import type { LeagueHegemonySignView } from './sign/LeagueHegemonySignView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueHegemony]: LeagueHegemonyView;
    [ViewConst.LeagueHegemonyJoin]: LeagueHegemonyJoinView;
    [ViewConst.LeagueHegemonySign]: LeagueHegemonySignView;
    [ViewConst.LeagueHegemonyBattle]: LeagueHegemonyBattleView;
    [ViewConst.LeagueHegemonySerRp]: LeagueHegemonyBattleContView;
    [ViewConst.LeagueHegemonyLgRp]: LeagueHegemonyBattleContView;
    [ViewConst.LeagueHegemonyPerRp]: LeagueHegemonyBattleContView;
    [ViewConst.LeagueHegemonyRank]: LeagueHegemonyRankView;
    [ViewConst.LeagueHegemonyWinRank]: LeagueHegemonyRankContView;
    [ViewConst.LeagueHegemonyLegRank]: LeagueHegemonyRankContView;
    [ViewConst.LeagueHegemonyReward]: LeagueHegemonyRewardView;
    [ViewConst.LeagueHegemonyWinReward]: LeagueHegemonyRewardContView;
    [ViewConst.LeagueHegemonyLegReward]: LeagueHegemonyRewardContView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.LeagueHegemony, { LeagueHegemonyView }, UI_Main],
  [ViewConst.LeagueHegemonyJoin, { LeagueHegemonyJoinView }, UI_Popup],
];
