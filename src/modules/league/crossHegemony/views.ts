import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { LeagueHCrossArmySignView } from './LeagueHCrossArmySignView.ts';
import type { LeagueHegemonyCrossSignView } from './LeagueHegemonyCrossSignView.ts';
import type {
  LeagueHegemonyCrossBattleContView,
  LeagueHegemonyCrossBattleView,
  LeagueHegemonyCrossRankContView,
  LeagueHegemonyCrossRankView,
  LeagueHegemonyCrossRewardContView,
  LeagueHegemonyCrossRewardView,
} from './screens.ts';
import { LeagueHegemonyCrossJoinView, LeagueHegemonyCrossView } from './screens.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueHegemonyCross]: LeagueHegemonyCrossView;
    [ViewConst.LeagueHegemonyCrossJoin]: LeagueHegemonyCrossJoinView;
    [ViewConst.LeagueHCrossArmySign]: LeagueHCrossArmySignView;
    [ViewConst.LeagueHegemonyCrossSign]: LeagueHegemonyCrossSignView;
    [ViewConst.LeagueHegemonyCrossBattle]: LeagueHegemonyCrossBattleView;
    [ViewConst.LeagueHegemonyCrossSerRp]: LeagueHegemonyCrossBattleContView;
    [ViewConst.LeagueHegemonyCrossLgRp]: LeagueHegemonyCrossBattleContView;
    [ViewConst.LeagueHegemonyCrossPerRp]: LeagueHegemonyCrossBattleContView;
    [ViewConst.LeagueHegemonyCrossRank]: LeagueHegemonyCrossRankView;
    [ViewConst.LeagueHegemonyCrossWinRank]: LeagueHegemonyCrossRankContView;
    [ViewConst.LeagueHegemonyCrossLegRank]: LeagueHegemonyCrossRankContView;
    [ViewConst.LeagueHegemonyCrossReward]: LeagueHegemonyCrossRewardView;
    [ViewConst.LeagueHegemonyCrossWinReward]: LeagueHegemonyCrossRewardContView;
    [ViewConst.LeagueHegemonyCrossLegReward]: LeagueHegemonyCrossRewardContView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

/** Most screens are those of the war within a server. */
export const views: ViewList = [
  [ViewConst.LeagueHegemonyCross, { LeagueHegemonyCrossView }, UI_Main],
  [ViewConst.LeagueHegemonyCrossJoin, { LeagueHegemonyCrossJoinView }, UI_Popup],
  [ViewConst.LeagueHCrossArmySign, { LeagueHCrossArmySignView }, UI_Popup],
];
