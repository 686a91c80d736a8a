import { formatCount } from '#common/text/numbers.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { RankConfig } from '#modules/chat/rank/RankConfig.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import { pageTabs } from './nodes.ts';

const { theWorldMerit: merit, theWorldLeague: alliances } = RankIds;

const SysCityWarActivityRankSkin = skin(
  { width: '100%', height: '100%' },
  pageTabs('tabList', { names: [tr(3439), tr(3440)], views: [merit, alliances] }),
  rankTable('table', { rankType: merit, ...between(232) }),
  footer(
    84,
    label('rankLb', { at: [20, 0, 330, 84], look: 'night b' }),
    label('scoreLb', { at: [350, 0, 198, 84], look: 'r night b gilt' }),
  ),
);

/** The lords by their merit in the war, and the alliances by their score. */
export class SysCityWarActivityRankView extends viewOf(SysCityWarActivityRankSkin) {
  private type = 0;

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (type) => this.changeTab(type);
    this.table.onMore = () => this.dataReloaded();
  }

  override open(): void {
    super.open();
    this.changeTab(merit);
  }

  override close(): void {
    super.close();
    this.type = 0;
    forgetRanks();
  }

  override updateByModel(): void {
    const ranks = ranking();
    const [own, isMerit] = [ranks?.getMyRank(), this.type === merit];
    const score = Number(own?.[RankConfig.getRankTypeKey(this.type)] ?? 0);
    this.rankLb.text = App.tr(isMerit ? 3441 : 3443) + (own?.r || App.tr(10803));
    this.scoreLb.text = App.tr(isMerit ? 3442 : 3444) + formatCount(score);
    this.table.show(ranks?.getRankListDatas() ?? []);
  }

  changeTab(type: number): void {
    if (type === this.type) return;
    this.type = type;
    this.tabList.openSeclect(type);
    this.table.rankType = type;
    forgetRanks();
    this.table.show([]);
    this.dataReloaded();
  }

  override dataReloaded(): void {
    askForRanks(this.type);
  }
}
