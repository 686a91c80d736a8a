import { commonList } from '#common/lists/nodes.ts';
import { buttonList } from '#common/nodes.ts';
import { ActivityRankAwardItem, type RankAwardRow } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { formatStock } from '#common/text/numbers.ts';
import { formatPlaces } from '#common/text/places.ts';
import { say } from '#common/tips/say.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { shareButton } from '#modules/chat/rank/shareButton.ts';
import { BossConst, BossRewardType } from '../BossConst.ts';
import type { BossController } from '../BossController.ts';
import type { BossModel } from '../BossModel.ts';
import type { BossRewardVo } from '../BossRewardVo.ts';
import type { BossRank } from '../messages.ts';

const { Times, Hurt, Boss } = BossRewardType;

const BossRewardSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('tabList', {
    tabType: TabType.SECTAB,
    names: [tr(5903), tr(5904)],
    views: [Times, Hurt],
    at: [38, 178, 564, 52],
  }),
  label({ at: [42, 236, 556, 28], look: 'c s muted', text: tr(5918) }),
  commonList('list', { ...between(270), row: ActivityRankAwardItem, leadsTo: canClaim, gap: 8, isNest: true }),
  footer(
    84,
    label('rankLb', { at: [24, 12, 380, 30], look: 'night b' }),
    label('countLb', { at: [24, 42, 380, 28], look: 'night s muted' }),
    shareButton('shareBtn', {}),
  ),
);

const claims = {
  [Times]: BossConst.BOSS_ATKS_AWRD_REQ,
  [Hurt]: BossConst.BOSS_DMG_AWARD_REQ,
  [Boss]: BossConst.BOSS_ONEPUNCH_AWRD_REQ,
} as const;

/** What a tab shows of the lord: his place, what it is for, and how he shares it. */
const tabs = {
  [Times]: {
    rewards: ({ timesRewards }: BossModel) => timesRewards,
    ranks: ({ atk }: BossModel) => atk,
    place: ({ atr }: BossModel) => atr,
    count: ({ at }: BossModel) => App.tr(5909, at),
    share: ({ atr, at }: BossModel) => ({ shareId: 77, fill: [atr, at] }),
  },
  [Hurt]: {
    rewards: ({ hurtRewards }: BossModel) => hurtRewards,
    ranks: ({ dmg }: BossModel) => dmg,
    place: ({ dr }: BossModel) => dr,
    count: ({ d }: BossModel) => App.tr(5908, formatStock(d)),
    share: ({ dr, d }: BossModel) => ({ shareId: 76, fill: [dr, d] }),
  },
} as const;

const podium = 3;

function rowOf(reward: BossRewardVo, ranks: readonly BossRank[]): RankAwardRow {
  const { type, startRank: rank1, endRank: rank2, rewards } = reward;
  const holder = rank1 === rank2 && rank1 <= podium ? ranks[rank1 - 1] : undefined;
  return {
    award: { rank1, rank2, items: rewards },
    awardState: reward.getState(),
    ...(type === Boss && { titleStr: App.tr(5931) }),
    ...(rank1 > podium && { titleStr: formatPlaces(rank1, rank2) }),
    nameStr: holder && escapeMarkup(holder.name),
    tipStr: holder && `[${holder.sn}]`,
    callback: () => App.ControllerManager.applyFunc(ControllerConst.Boss, claims[type]),
  };
}

/** What the places by attacks and by damage bring, and the last blow. */
export class BossRewardView extends viewOf(BossRewardSkin)<BossController> {
  private get tab() {
    return tabs[this.tabList.getCurView() as typeof Times | typeof Hurt];
  }

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.showTab(tab);
    this.shareBtn.on('tap', this.share, this);
  }

  override open(): void {
    super.open();
    this.showTab(Times);
  }

  private showTab(tab: number): void {
    this.tabList.openSeclect(tab);
    this.list.scrollToTop();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const { tab } = this;
    const place = tab.place(model);
    this.rankLb.text = App.tr(5910, place > 0 ? place : App.tr(5441));
    this.countLb.text = tab.count(model);
    const ranks = tab.ranks(model);
    const rows = tab.rewards(model).map((reward) => rowOf(reward, ranks));
    this.list.refreshList(rows);
    const lastBlow = model.getOnePunchRed();
    this.tabList.updateBtnRedPoint(Times, lastBlow || model.getLeftRewardRed());
    this.tabList.updateBtnRedPoint(Hurt, lastBlow || model.getRightRewardRed());
  }

  private share(): void {
    const { model } = this.controller;
    if (this.tab.place(model) <= 0) {
      say(20196);
      return;
    }
    this.applyControllerFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, {
      view: this.shareBtn,
      shareType: ShareType.RANK,
      ...this.tab.share(model),
    });
  }
}
