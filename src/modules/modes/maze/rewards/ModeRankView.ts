import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { RankConst } from '#modules/chat/rank/RankConst.ts';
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
    this.applyControllerFunc(ControllerConst.Rank, RankConst.clearRankInfo);
    this.updateByModel();
    this.askForPage();
  }

  override dataReloaded(): void {
    this.open();
  }

  override close(): void {
    super.close();
    this.applyControllerFunc(ControllerConst.Rank, RankConst.clearRankInfo);
  }

  override updateByModel(): void {
    const ranks = modelOf(ControllerConst.Rank);
    this.rankList.refreshList(ranks?.as ?? []);
    this.showOwn(ranks?.me);
  }

  private askForPage(): void {
    this.applyControllerFunc(ControllerConst.Rank, RankConst.RANK_LOOK_REQ, this.rankType);
  }

  /** Absent until the server has told it. */
  protected abstract showOwn(me: RankVo | undefined): void;
}
