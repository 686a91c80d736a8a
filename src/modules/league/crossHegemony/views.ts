import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { LeagueHegemonyBattleContView } from '../hegemony/battles/LeagueHegemonyBattleContView.ts';
import type { LeagueHegemonyBattleView } from '../hegemony/battles/LeagueHegemonyBattleView.ts';
import { LeagueHegemonyView } from '../hegemony/LeagueHegemonyView.ts';
import type { LeagueHegemonyRankContView } from '../hegemony/ranks/LeagueHegemonyRankContView.ts';
import type { LeagueHegemonyRankView } from '../hegemony/ranks/LeagueHegemonyRankView.ts';
import type { LeagueHegemonyRewardContView } from '../hegemony/rewards/LeagueHegemonyRewardContView.ts';
import type { LeagueHegemonyRewardView } from '../hegemony/rewards/LeagueHegemonyRewardView.ts';
import { LeagueHegemonyJoinView } from '../hegemony/sign/LeagueHegemonyJoinView.ts';
import { LeagueHCrossArmySignView } from './LeagueHCrossArmySignView.ts';
import type { LeagueHegemonyCrossSignView } from './LeagueHegemonyCrossSignView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueHegemonyCross]: LeagueHegemonyView;
    [ViewConst.LeagueHegemonyCrossJoin]: LeagueHegemonyJoinView;
    [ViewConst.LeagueHCrossArmySign]: LeagueHCrossArmySignView;
    [ViewConst.LeagueHegemonyCrossSign]: LeagueHegemonyCrossSignView;
    [ViewConst.LeagueHegemonyCrossBattle]: LeagueHegemonyBattleView;
    [ViewConst.LeagueHegemonyCrossSerRp]: LeagueHegemonyBattleContView;
    [ViewConst.LeagueHegemonyCrossLgRp]: LeagueHegemonyBattleContView;
    [ViewConst.LeagueHegemonyCrossPerRp]: LeagueHegemonyBattleContView;
    [ViewConst.LeagueHegemonyCrossRank]: LeagueHegemonyRankView;
    [ViewConst.LeagueHegemonyCrossWinRank]: LeagueHegemonyRankContView;
    [ViewConst.LeagueHegemonyCrossLegRank]: LeagueHegemonyRankContView;
    [ViewConst.LeagueHegemonyCrossReward]: LeagueHegemonyRewardView;
    [ViewConst.LeagueHegemonyCrossWinReward]: LeagueHegemonyRewardContView;
    [ViewConst.LeagueHegemonyCrossLegReward]: LeagueHegemonyRewardContView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

/** Most screens are those of the war within a server. */
export const views: ViewList = [
  [ViewConst.LeagueHegemonyCross, { LeagueHegemonyView }, UI_Main],
  [ViewConst.LeagueHegemonyCrossJoin, { LeagueHegemonyJoinView }, UI_Popup],
  [ViewConst.LeagueHCrossArmySign, { LeagueHCrossArmySignView }, UI_Popup],
];
