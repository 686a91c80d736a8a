import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RankPages } from '#modules/chat/rank/RankPages.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import { allianceLine } from '../allianceContests/allianceLine.ts';
import { type OwnPlaceLooks, yourPlace } from '../ranks/OwnPlace.ts';
import { CampBattleConst } from './CampBattleConst.ts';

/** The tab of all lords; those of alliances have the number of their camp. */
export const lords = RankIds.CampBattleRank;

const model = () => modelOf(ControllerConst.CampBattle);

/** Who holds the ranking of a tab. */
export const pagesOf = (tab: number): RankPages | undefined => (tab === lords ? ranking() : model()?.ranks);

export function askForPage(tab: number): void {
  if (tab === lords) askForRanks(lords);
  else if (tab > 0) App.ControllerManager.applyFunc(ControllerConst.CampBattle, CampBattleConst.CAMP_RANK_REQ, tab);
}

export function forgetPages(): void {
  model()?.ranks.clearRankInfo();
  forgetRanks();
}

/** The lord's place on that tab, or that of his alliance. */
export function ownPlaceOf(tab: number): OwnPlaceLooks {
  const me = tab === lords ? ranking()?.getMyRank() : model()?.getMyLeagueRank();
  // Of no camp no ranking is asked for.
  if (!me && tab > 0) return { name: '' };
  const [place, score] = [me?.r ?? 0, App.tr(1467, formatCount(Number(me?.ngx ?? 0)))];
  return { name: tab === lords ? yourPlace(place) : allianceLine(place), score };
}
