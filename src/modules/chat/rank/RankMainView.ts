import { formatCount } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { showPodium } from './podium.ts';
import { RankConfig } from './RankConfig.ts';
import { RankConst } from './RankConst.ts';
import type { RankController } from './RankController.ts';
import { RankMainSkin } from './RankMainSkin.ts';
import { sharePlace } from './ranking.ts';

/** Colours of the own place, and of the word for none; on the dark foot. */
const [placed, notPlaced] = ['#fff0c8', '#ff9a80'];

/** The leaderboard: the rankings of the whole server. */
export class RankMainView extends viewOf(RankMainSkin)<RankController> {
  private curRankId: number = RankIds.STRENGTH;

  protected override childrenCreated(): void {
    this.setResGp('release_rank');
    this.shareBtn.on('tap', this.share, this);
    this.tabList.onSelect = ({ rank }) => rank.id !== this.curRankId && this.showTab(rank.id);
    const { rankList } = this;
    rankList.setListEndCallback(() => this.askForPage());
    rankList.setIsCanCallback(false);
    rankList.setListMoveCallBack(() => rankList.setIsCanCallback(rankList.getIsBottom()));
  }

  override open(type: number = RankIds.STRENGTH): void {
    super.open();
    this.showTab(type);
  }

  override dataReloaded(): void {
    this.askForPage();
  }

  private showTab(type: number): void {
    this.curRankId = type;
    const types = Object.values(RankConfig.rank).filter(({ show }) => show === 1);
    this.tabList.refreshList(types.map((rank) => ({ rank, selected: rank.id === type })));
    this.titleGp.show(type, ({ title }) => title);
    // No rows of another type stand under the new headings.
    this.applyFunc(RankConst.clearRankInfo);
    this.rankList.setIsCanCallback(false);
    this.rankList.scrollToTop();
    this.showRows();
    this.askForPage();
  }

  private askForPage(): void {
    this.applyFunc(RankConst.RANK_LOOK_REQ, this.curRankId);
  }

  override updateByModel(): void {
    const { curRankId: type } = this;
    const me = this.controller.model.getMyRank();
    const [line, none] = type === RankIds.LEAGUE ? [10807, 10808] : [10806, 10803];
    this.myRankLb.textFlow = readable(me?.r ? App.tr(line, placed, me.r) : App.tr(line, notPlaced, App.tr(none)));
    const score = formatCount(Number(me?.[RankConfig.getRankTypeKey(type)] ?? 0));
    this.scoreLb.text = type === RankIds.ARENA ? '' : App.tr(10801, RankConfig.getRank(type)?.type, score);
    this.showRows();
  }

  private showRows(): void {
    const entries = this.controller.model.getRankListDatas();
    showPodium(this, entries);
    this.rankList.refreshList(entries);
  }

  private share(): void {
    const { ownRow, tp } = this.controller.model;
    if (ownRow) sharePlace(this.shareBtn, tp, ownRow);
  }

  override close(): void {
    super.close();
    this.applyFunc(RankConst.clearRankInfo);
  }
}
