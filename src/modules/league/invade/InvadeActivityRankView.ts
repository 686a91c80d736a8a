import { buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { formatCount } from '#common/text/numbers.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { RankConfig } from '#modules/chat/rank/RankConfig.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import type { InvadeController } from './InvadeController.ts';
import { standing } from './standing.ts';

const { InvadePersonl: lords, InvadeLeague: alliances } = RankIds;

const InvadeActivityRankSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('tabList', {
    tabType: TabType.SECTAB,
    at: [38, 178, 564, 52],
    names: [tr(3009), tr(3010)],
    views: [lords, alliances],
  }),
  rankTable('table', { onlyAtEnd: true, ...between(240) }),
  standing,
);

const perPage = 20;

/** Who has scored most in the trial: the lords of the server, and their alliances. */
export class InvadeActivityRankView extends viewOf(InvadeActivityRankSkin)<InvadeController> {
  private type = 0;

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (type) => this.changeTab(type);
    this.table.onMore = () => this.askForPage();
  }

  override open(): void {
    super.open();
    this.changeTab(lords);
  }

  override close(): void {
    super.close();
    this.type = 0;
    forgetRanks();
  }

  override dataReloaded(): void {
    this.askForPage();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.RANK_LOOK_RES) this.showRows();
  }

  changeTab(type: number): void {
    if (type === this.type) return;
    this.type = type;
    this.tabList.openSeclect(type);
    this.table.rankType = type;
    forgetRanks();
    this.showRows();
    this.table.list.scrollToTop();
    this.askForPage();
  }

  private askForPage(): void {
    askForRanks(this.type, perPage);
  }

  private showRows(): void {
    const ranks = ranking();
    const own = ranks?.getMyRank();
    const [place, score] = this.type === lords ? [3011, 3012] : [3013, 3014];
    this.rankLb.text = own ? App.tr(place, own.r || App.tr(3015)) : '';
    this.scoreLb.text = own ? App.tr(score, formatCount(Number(own[RankConfig.getRankTypeKey(this.type)] ?? 0))) : '';
    this.table.show(ranks?.getRankListDatas() ?? []);
  }
}
