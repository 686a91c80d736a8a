import { commonList } from '#common/lists/nodes.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import { formatCount } from '#common/text/numbers.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import { killsText } from '#modules/chat/rank/rankTexts.ts';
import { subTabs } from '#modules/pvp/shared/subTabs.ts';
import { ownPlace, yourPlace } from '../ranks/OwnPlace.ts';
import { ImperialCourtConfig } from './ImperialCourtConfig.ts';
import { ImperialCourtConst } from './ImperialCourtConst.ts';
import type { ImperialCourtController } from './ImperialCourtController.ts';

const { ImperialCourtRankView: page, ImperialCourtWeekRankView: week, ImperialCourtRewardView: rewards } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ImperialCourtWeekRankView]: ImperialCourtWeekRankView;
    [ViewConst.ImperialCourtRewardView]: ImperialCourtRewardView;
  }
}

const listSkin = (rankType: RankIds, top: number) =>
  skin(
    { width: '100%', height: '100%' },
    rankTable('table', { rankType, onlyAtEnd: true, ...between(top) }),
    footer(84, ownPlace('own', { ...whole })),
  );

/** A ranking by bounties. `kills`: the text that tells the own ones. */
const huntersPage = (rankType: RankIds, kills: number, hasScore: boolean, top: number) =>
  class extends viewOf(listSkin(rankType, top)) {
    protected override childrenCreated(): void {
      this.table.onMore = () => askForRanks(rankType);
    }

    override open(): void {
      super.open();
      forgetRanks();
      this.dataReloaded();
      this.updateByModel();
    }

    override dataReloaded(): void {
      askForRanks(rankType);
    }

    override updateByModel(): void {
      const me = ranking()?.getMyRank();
      const own = App.tr(kills, killsText(me?.js));
      this.own.show({
        name: me?.r ? App.tr(12012, me.r) : yourPlace(me?.r),
        score: !me ? '' : hasScore ? `${own} · ${App.tr(10435, formatCount(Number(me?.itl ?? 0)))}` : own,
        tip: App.tr(10810),
      });
      this.table.show(ranking()?.getRankListDatas() ?? []);
    }

    override close(): void {
      super.close();
      forgetRanks();
    }
  };

class ImperialCourtWeekRankView extends huntersPage(RankIds.ImperialCourtWeekRank, 20641, true, 242) {}
export class ImperialCourtHistroyRankView extends huntersPage(RankIds.ImperialCourtAllRank, 20655, false, 178) {}

const ImperialCourtRewardSkin = skin(
  { width: '100%', height: '100%' },
  commonList('rewardList', { row: ActivityRankAwardItem, leadsTo: canClaim, gap: 8, isNest: true, ...between(242) }),
  footer(84, ownPlace('own', { ...whole })),
);

const claim = () =>
  App.ControllerManager.applyFunc(ControllerConst.ImperialCourt, ImperialCourtConst.WANTED_CLAIM_REWARD_REQ);

/** What the places of a week bring. That of last week can be claimed. */
class ImperialCourtRewardView extends viewOf(ImperialCourtRewardSkin)<ImperialCourtController> {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { k: place, v: isTaken = false } = this.controller.model.imperialcourtVo?.isClaim ?? {};
    this.own.show({ name: App.tr(6038, place || App.tr(10734)), score: App.tr(20646) });
    this.rewardList.refreshList(
      ImperialCourtConfig.initAwards().map((award) => ({
        award,
        awardState: ImperialCourtConfig.getState(place, award, isTaken),
        callback: claim,
      })),
    );
  }
}

/** The ranking of this week, and the rewards of the last one. */
export class ImperialCourtRankView extends viewOf(
  subTabs([tr(6015), tr(6018)], [week, rewards]),
)<ImperialCourtController> {
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, week, { ImperialCourtWeekRankView }, this.contentGroup);
    App.ViewManager.registerSub(page, rewards, { ImperialCourtRewardView }, this.contentGroup);
  }

  override open(): void {
    super.open();
    this.tabList.openSeclectView(week);
    this.updateByModel();
  }

  override updateByModel(): void {
    this.tabList.updateBtnRedPoint(rewards, this.controller.model.getRewardRedDot());
  }
}
