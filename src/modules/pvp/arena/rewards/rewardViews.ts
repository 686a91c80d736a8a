import { toPairList } from '#common/cells/pairs.ts';
import { commonList } from '#common/lists/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { shownState } from '../../shared/claiming.ts';
import type { ArenaController } from '../ArenaController.ts';
import { ArenaLuckyRankRewardItem, ArenaRankRewardItem, ArenaScoreRewardItem, claimRankReward } from './rows.ts';

/** What the rewards depend on, a word about them, and their list. */
const rewardsSkin = <Reward>(row: RowClass<Reward>, leadsTo?: (reward: Reward) => boolean) =>
  skin(
    { width: '100%', height: '100%' },
    label('standingLb', { at: [42, 238, 240, 40], look: 'b' }),
    label('tipLb', { at: [282, 238, 316, 40], look: 'r s muted' }),
    commonList('list', { ...between(282, 0), row, leadsTo, gap: 8, isNest: true }),
  );

/** One reward for each step of today's score. */
export class ArenaScoreRewardView extends viewOf(rewardsSkin(ArenaScoreRewardItem))<ArenaController> {
  override open(): void {
    super.open();
    this.tipLb.text = App.tr(10436);
    this.updateByModel();
    this.list.scrollToItem(this.claimable(), true);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.standingLb.text = App.tr(10435, formatCount(model.itg));
    this.list.refreshList(model.getScoreRewardConfs());
    this.list.scrollToItem2(this.claimable(), true);
  }

  private claimable() {
    return this.list.listData.find(({ status }) => status === AwardState.CAN_GET);
  }
}

/** For the place that the player held last night. */
export class ArenaRankRewardView extends viewOf(rewardsSkin(ArenaRankRewardItem))<ArenaController> {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.standingLb.text = App.tr(10438, model.yr ? formatCount(model.yr) : App.tr(10803));
    this.list.refreshList(
      model.getRankAwards().map(({ state, conf, name }) => ({
        award: { rank1: conf.startrk, rank2: conf.endrk, items: toPairList(conf.items) },
        awardState: shownState(state),
        nameStr: escapeMarkup(name),
        callback: claimRankReward,
      })),
    );
    this.list.scrollToItem(
      this.list.listData.find(({ awardState }) => awardState === AwardState.CAN_GET),
      true,
    );
  }
}

/** For those who held a lucky place last night. */
export class ArenaLuckyRewardView extends viewOf(
  rewardsSkin(ArenaLuckyRankRewardItem, ({ state }) => state === AwardState.CAN_GET),
)<ArenaController> {
  override open(): void {
    super.open();
    this.tipLb.text = App.tr(10442);
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.standingLb.text = App.tr(10438, model.yr ? formatCount(model.yr) : App.tr(10803));
    this.list.refreshList(model.getYestodayLuckyRanks());
  }
}
