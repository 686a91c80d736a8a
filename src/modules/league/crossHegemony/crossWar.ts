import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { LeagueHRank, LeagueHState } from '../hegemony/LeagueHConst.ts';
import { getLeague } from '../league/myLeague.ts';
import type { War } from '../wars/war/War.ts';
import { CrosslegCofnig } from './CrosslegCofnig.ts';
import { LeagueHCrossConst } from './LeagueHCrossConst.ts';
import { LeagueHegemonyCrossSignView } from './LeagueHegemonyCrossSignView.ts';
import {
  LeagueHegemonyCrossBattleContView,
  LeagueHegemonyCrossBattleView,
  LeagueHegemonyCrossRankContView,
  LeagueHegemonyCrossRankView,
  LeagueHegemonyCrossRewardContView,
  LeagueHegemonyCrossRewardView,
} from './screens.ts';

const { SignStart, BattleIn } = LeagueHState;
const model = () => modelOf(ControllerConst.LeagueHCross);
const showArmies = () => void App.ViewManager.open(ViewConst.LeagueHCrossArmySign);

/** The war across servers: each lord signs up two armies. */
export const crossWar: War = {
  screen: ViewConst.LeagueHegemonyCross,
  title: 4200,
  pages: [
    [ViewConst.LeagueHegemonyCrossSign, { LeagueHegemonyCrossSignView }],
    [ViewConst.LeagueHegemonyCrossBattle, { LeagueHegemonyCrossBattleView }],
    [ViewConst.LeagueHegemonyCrossRank, { LeagueHegemonyCrossRankView }],
    [ViewConst.LeagueHegemonyCrossReward, { LeagueHegemonyCrossRewardView }],
  ],
  lists: [
    [ViewConst.LeagueHegemonyCrossSerRp, { LeagueHegemonyCrossBattleContView }],
    [ViewConst.LeagueHegemonyCrossLgRp, { LeagueHegemonyCrossBattleContView }],
    [ViewConst.LeagueHegemonyCrossPerRp, { LeagueHegemonyCrossBattleContView }],
  ],
  ranks: [
    [ViewConst.LeagueHegemonyCrossWinRank, { LeagueHegemonyCrossRankContView }],
    [ViewConst.LeagueHegemonyCrossLegRank, { LeagueHegemonyCrossRankContView }],
  ],
  rewards: [
    [ViewConst.LeagueHegemonyCrossWinReward, { LeagueHegemonyCrossRewardContView }],
    [ViewConst.LeagueHegemonyCrossLegReward, { LeagueHegemonyCrossRewardContView }],
  ],
  rankings: { [LeagueHRank.Win]: RankIds.CrossLeagueHWin, [LeagueHRank.League]: RankIds.CrossLeagueHRank },
  isOfServer: false,
  roster: ViewConst.LeagueHegemonyCrossJoin,
  rosterNews: ProtoType.COSSUPREMACY_LOADLEG_RES,
  loadNews: ProtoType.COSSUPREMACY_LOAD_RES,
  news: [
    ProtoType.COSSUPREMACY_REPORT_RES,
    ProtoType.COSSUPREMACY_FIGHT_PUSH,
    ProtoType.COSSUPREMACY_UPDATE_PUSH,
    ProtoType.COSSUPREMACY_MATCH_PUSH,
  ],
  ask: {
    load: LeagueHCrossConst.COSSUPREMACY_LOAD_REQ,
    window: LeagueHCrossConst.COSSUPREMACY_WINDOW_REQ,
    reports: LeagueHCrossConst.COSSUPREMACY_REPORT_REQ,
    reportWindow: LeagueHCrossConst.COSSUPREMACY_RPTWINDOW_REQ,
    roster: LeagueHCrossConst.COSSUPREMACY_LOADLEG_REQ,
    award: LeagueHCrossConst.COSSUPREMACY_TAKEAWARD_REQ,
  },

  days: () => CrosslegCofnig.getWeedOpenTime(),
  countText: () => '',
  signText(left) {
    const [signed, unsigned] = model()?.s === SignStart ? [4202, 4203] : [4204, 4205];
    return App.tr(model()?.isSign() ? signed : unsigned, left);
  },
  placeText(isOfAlliance, place) {
    const [some, none] = isOfAlliance ? [4206, 4207] : [4208, 4209];
    return place > 0 ? App.tr(some, place) : App.tr(none);
  },
  dots: () => [model()?.getIsWinRwCanGet() ?? 0, model()?.getIsPaRwCanGet() ?? 0],

  join() {
    const league = getLeague();
    if (!league) say(5435);
    else if (!CrosslegCofnig.canJoinCross(league)) say(4219, CrosslegCofnig.getInitValue('joinLegHour'));
    else showArmies();
  },
  canShowArmies: () => SignStart <= (model()?.s ?? 0) && (model()?.s ?? 0) <= BattleIn,
  showArmies,
};
