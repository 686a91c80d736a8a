import { commonList } from '#common/lists/nodes.ts';
import { buttonList } from '#common/nodes.ts';
import { ActivityRankAwardItem, type RankAwardRow } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { formatCount } from '#common/text/numbers.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ranking } from '#modules/chat/rank/ranking.ts';
import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import { ownPlace } from '../ranks/OwnPlace.ts';
import { CampBattleConst } from './CampBattleConst.ts';
import { askForPage, forgetPages, lords, ownPlaceOf, pagesOf } from './campTabs.ts';

const CampRewardSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('kindTabs', {
    tabType: TabType.SECTAB,
    names: [tr(1478), tr(3009)],
    views: [0, lords],
    at: [38, 476, 564, 52],
  }),
  commonList('listGrp', { row: ActivityRankAwardItem, leadsTo: canClaim, gap: 8, isNest: true, ...between(540) }),
  footer(84, ownPlace('own', { ...whole })),
);

const help = 65;
const record = () => modelOf(ControllerConst.CampBattle)?.actData;
const claim = () => App.ControllerManager.applyFunc(ControllerConst.CampBattle, CampBattleConst.CAMP_RECEIVE_REQ);

/** What the places of alliances in the lord's camp bring, and those of lords. */
export class CampRewardView extends viewOf(CampRewardSkin) {
  protected override childrenCreated(): void {
    this.kindTabs.onSelectHandler = (tab) => tab !== this.kindTabs.getCurView() && this.show(tab);
  }

  override open(): void {
    super.open();
    const camp = record()?.camp ?? 0;
    this.kindTabs.views = [camp, lords];
    this.show(camp);
  }

  override dataReloaded(): void {
    askForPage(this.kindTabs.getCurView());
  }

  private show(tab: number): void {
    this.kindTabs.openSeclect(tab);
    forgetPages();
    this.updateByModel();
    this.listGrp.scrollToTop();
    askForPage(tab);
  }

  override updateByModel(): void {
    const event = record();
    const tab = this.kindTabs.getCurView();
    const tip = tab === lords ? '' : TipsConfig.getHelpContent(help);
    this.own.show({ ...ownPlaceOf(tab), tip });
    this.listGrp.refreshList(
      ((tab === lords ? event?.pAwards : event?.lAwards) ?? []).map((tier) => this.rowOf(tier, tab)),
    );
  }

  private rowOf(award: RankBand, tab: number): RankAwardRow {
    const isOfLords = tab === lords;
    const pages = pagesOf(tab);
    const holder = pages?.getVo(award.rank1, award.rank2, !isOfLords, pages.getRankListDatas())?.rank;
    const named = holder && holder.r <= 3 ? holder : undefined;
    return {
      award,
      awardState:
        (isOfLords && record()?.getPersonalState(award, ranking()?.getMyRank()?.r ?? 0)) || AwardState.NO_SHOW,
      nameStr: escapeMarkup((isOfLords ? named?.n : named?.tn) ?? ''),
      tipStr: named && App.tr(1467, formatCount(Number(named.ngx))),
      callback: claim,
    };
  }

  override close(): void {
    super.close();
    forgetPages();
  }
}
