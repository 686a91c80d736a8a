import { viewOf } from '#framework/view/BaseUiView.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { RankConfig } from '#modules/chat/rank/RankConfig.ts';
import type { RankEntry } from '#modules/chat/rank/RankPages.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import { ModeRankSkin } from './ModeRankSkin.ts';

/** Modes name the figure by which they rank in three ways. */
function withFigure(entry: RankEntry): RankEntry {
  const { rank, rankType } = entry;
  const figure = rank.c ?? rank.bp ?? rank.tw ?? 0;
  return { ...entry, rank: { ...rank, [RankConfig.getRankTypeKey(rankType)]: figure } };
}

/** The ranking of a mode as a tab of its page. A pull past the last row brings the next page. */
export abstract class ModeRankView extends viewOf(ModeRankSkin) {
  /** `RankIds` */
  protected abstract readonly rankType: number;

  protected override childrenCreated(): void {
    this.table.rankType = this.rankType;
    this.table.onMore = () => this.askForPage();
  }

  override open(): void {
    super.open();
    forgetRanks();
    this.updateByModel();
    this.askForPage();
  }

  override dataReloaded(): void {
    this.askForPage();
  }

  override close(): void {
    super.close();
    forgetRanks();
  }

  override updateByModel(): void {
    const ranks = ranking();
    this.table.show((ranks?.getRankListDatas() ?? []).map(withFigure));
    this.showOwn(ranks?.me);
  }

  private askForPage(): void {
    askForRanks(this.rankType);
  }

  /** Absent until the server has told it. */
  protected abstract showOwn(me: RankVo | undefined): void;
}
