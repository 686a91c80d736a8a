import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { LeagueHegemonyBattleContView } from '../wars/battles/LeagueHegemonyBattleContView.ts';
import type { LeagueHegemonyBattleView } from '../wars/battles/LeagueHegemonyBattleView.ts';
import { LeagueHegemonyView } from '../wars/LeagueHegemonyView.ts';
import type { LeagueHegemonyRankContView } from '../wars/ranks/LeagueHegemonyRankContView.ts';
import type { LeagueHegemonyRankView } from '../wars/ranks/LeagueHegemonyRankView.ts';
import type { LeagueHegemonyRewardContView } from '../wars/rewards/LeagueHegemonyRewardContView.ts';
import type { LeagueHegemonyRewardView } from '../wars/rewards/LeagueHegemonyRewardView.ts';
import { LeagueHegemonyJoinView } from '../wars/sign/LeagueHegemonyJoinView.ts';
import type { LeagueHegemonySignView } from '../wars/sign/LeagueHegemonySignView.ts';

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
