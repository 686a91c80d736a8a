import { viewOf } from '#framework/view/BaseUiView.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import { ModeRankSkin } from './ModeRankSkin.ts';

/** The ranking of a mode as a tab of its page. A pull past the last row brings the next page. */
export abstract class ModeRankView extends viewOf(ModeRankSkin) {
  /** `RankIds` */
  protected abstract readonly rankType: number;

  protected override childrenCreated(): void {
    const { rankList } = this;
    rankList.setListEndCallback(() => this.askForPage());
    rankList.setIsCanCallback(false);
    rankList.setListMoveCallBack(() => rankList.setIsCanCallback(rankList.getIsBottom()));
  }

  override open(): void {
    super.open();
    forgetRanks();
    this.updateByModel();
    this.askForPage();
  }

  override dataReloaded(): void {
    this.open();
  }

  override close(): void {
    super.close();
    forgetRanks();
  }

  override updateByModel(): void {
    const ranks = ranking();
    this.rankList.refreshList(ranks?.as ?? []);
    this.showOwn(ranks?.me);
  }

  private askForPage(): void {
    askForRanks(this.rankType);
  }

  /** Absent until the server has told it. */
  protected abstract showOwn(me: RankVo | undefined): void;
}
