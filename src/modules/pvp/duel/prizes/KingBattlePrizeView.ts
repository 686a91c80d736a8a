import { toPairList } from '#common/cells/pairs.ts';
import { pairsOf } from '#common/goods/offers.ts';
import { commonList } from '#common/lists/nodes.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { rewardRow, rewardTitle, showAwardState } from '#common/rewards/rows/rewardRow.ts';
import { formatOwnPlace } from '#common/text/places.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { subTabs } from '../../shared/subTabs.ts';
import { KingBattleConfig } from '../KingBattleConfig.ts';
import { KingBattleConst } from '../KingBattleConst.ts';
import type { KingBattleController } from '../KingBattleController.ts';
import type { SegmentAwardRow } from '../KingBattleModel.ts';

const { KingBattlePrize, SegmentPrize, SegmentPrizeRank } = ViewConst;

const SegmentPrizeItemSkin = rewardRow(
  'rewards',
  'gotImg',
  image('segImg', { at: [12, 3, 40], states: { claimed: { top: 18 } } }),
  rewardTitle('segLb', { left: 58 }),
);

/** The reward for reaching a segment. */
class SegmentPrizeItem extends rowOf(SegmentPrizeItemSkin)<SegmentAwardRow> {
  protected override childrenCreated(): void {
    const request = KingBattleConst.KINGBATTLE_TAKE_SEGMENT_AWARD_REQ;
    this.getBtn.on('tap', () => App.ControllerManager.applyFunc(ControllerConst.KingBattle, request, this.data.segId));
  }

  protected override dataChanged(): void {
    const { segId, state: awardState, items } = this.data;
    this.segImg.source = KingBattleConfig.getSegmentIcon(segId);
    this.segLb.text = KingBattleConfig.getSegmentNameById(segId);
    showAwardState(this, { awardState });
    this.rewards.show(pairsOf(items));
  }
}

const SegmentPrizeSkin = skin(
  { width: '100%', height: '100%' },
  label('segmentLb', { at: [42, 238, 556, 40], look: 'b' }),
  commonList('list', { ...between(282, 0), row: SegmentPrizeItem, gap: 8, isNest: true }),
);

export class SegmentPrizeView extends viewOf(SegmentPrizeSkin)<KingBattleController> {
  override open(): void {
    super.open();
    this.updateByModel();
    const { sg } = this.controller.model;
    this.list.scrollToItem(this.list.listData.find(({ segId }) => segId === sg));
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.segmentLb.text = App.tr(10726, KingBattleConfig.getSegmentNameById(model.sg));
    this.list.refreshList(model.getSegmentAwardConfs());
  }
}

const SegmentRankPrizeSkin = skin(
  { width: '100%', height: '100%' },
  label('rankLb', { at: [42, 238, 556, 40], look: 'b' }),
  commonList('list', { ...between(282, 0), row: ActivityRankAwardItem, gap: 8, isNest: true }),
);

/** What the places of the season bring. The rewards come when it ends. */
export class SegmentRankPrizeView extends viewOf(SegmentRankPrizeSkin)<KingBattleController> {
  override open(): void {
    super.open();
    const { r } = this.controller.model;
    this.rankLb.text = formatOwnPlace(r);
    this.list.refreshList(
      KingBattleConfig.getRankAwardConfs().map(({ conf }) => ({
        award: { rank1: conf.startrk, rank2: conf.endrk, items: toPairList(conf.items) },
        awardState: AwardState.NO_SHOW,
      })),
    );
  }
}

/** Rewards of segments and of places. */
export class KingBattlePrizeView extends viewOf(
  subTabs([tr(10728), tr(10410)], [SegmentPrize, SegmentPrizeRank]),
)<KingBattleController> {
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(KingBattlePrize, SegmentPrize, { SegmentPrizeView }, this.contentGroup);
    App.ViewManager.registerSub(KingBattlePrize, SegmentPrizeRank, { SegmentRankPrizeView }, this.contentGroup);
  }

  override open(): void {
    super.open();
    this.tabList.openSeclectView(SegmentPrize);
    this.updateByModel();
  }

  override updateByModel(): void {
    this.tabList.updateBtnRedPoint(SegmentPrize, this.controller.model.getSegmentAwardNum());
  }
}
