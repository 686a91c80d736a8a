import { commonList } from '#common/lists/nodes.ts';
import { ActivityAwardItem } from '#common/rewards/rows/ActivityAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';
import { ownPlaceTexts, rankingOf } from '../ranks/ownPlace.ts';

const LeagueHegemonyRewardContSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { row: ActivityAwardItem, leadsTo: canClaim, gap: 6, isNest: true, ...between(242) }),
  group(
    'ownGrp',
    { left: 0, right: 0, top: 0, bottom: 0, touchEnabled: false },
    footer(
      84,
      label('rankLb', { at: [24, 12, 520, 30], look: 'night b' }),
      label('scoreLb', { at: [24, 42, 520, 28], look: 'night s muted' }),
    ),
  ),
);

/** The rewards of one kind. Those of goals have no ranking, and so no foot. */
export class CentralPlainsAwardContView extends viewOf(LeagueHegemonyRewardContSkin)<CentralPlainsController> {
  private tab: number = ViewConst.CentralPlainsFeatAward;

  override open(tab: number = ViewConst.CentralPlainsFeatAward): void {
    super.open();
    this.tab = tab;
    this.list.scrollToTop();
    this.ownGrp.visible = this.isRanked;
    this.list.bottom = this.isRanked ? 138 : 62;
    this.updateByModel();
    this.dataReloaded();
  }

  private get isRanked(): boolean {
    return this.tab !== ViewConst.CentralPlainsTaskAward;
  }

  override dataReloaded(): void {
    if (this.isRanked) askForRanks(rankingOf(this.tab));
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const lists: Readonly<Record<number, typeof model.getFeatReward>> = {
      [ViewConst.CentralPlainsWinAward]: model.getWinReward,
      [ViewConst.CentralPlainsTaskAward]: model.getTaskReward,
    };
    if (this.isRanked)
      [this.rankLb.text, this.scoreLb.markup] = ownPlaceTexts(rankingOf(this.tab), ranking()?.getMyRank());
    this.list.refreshList((lists[this.tab] ?? model.getFeatReward)());
  }

  override close(): void {
    super.close();
    if (this.isRanked) forgetRanks();
  }
}
