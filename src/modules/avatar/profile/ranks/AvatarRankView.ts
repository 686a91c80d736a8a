import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarRankListView } from './AvatarRankListView.ts';
import { AvatarRankRewardView } from './AvatarRankRewardView.ts';
import { AvatarRankSkin } from './AvatarRankSkin.ts';

/** The lord's military rank, and all that he can reach. */
export class AvatarRankView extends viewOf(AvatarRankSkin)<AvatarController> {
  protected override _resGroup = 'release_honor';

  protected override childrenCreated(): void {
    const { ViewManager } = App;
    const { AvatarRankView: own, AvatarRankListView: ranks, AvatarRankRewardView: rewards } = ViewConst;
    ViewManager.registerSub(own, ranks, { AvatarRankListView }, this.pageGrp);
    ViewManager.registerSub(own, rewards, { AvatarRankRewardView }, this.pageGrp);
  }

  override open(): void {
    super.open();
    this.tabs.openSeclectView(ViewConst.AvatarRankListView);
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  private refresh(): void {
    const { model } = this.controller;
    const { mlv = 0, mExpl = 0, dMexpl = 0 } = model.avatarInfo ?? {};
    this.rankItem.setRankInfo(AvatarConfig.getRankByLv(mlv));
    this.meritLb.text = formatCount(mExpl);
    this.todayLb.text = formatCount(dMexpl);
    this.tabs.updateBtnRedPoint(ViewConst.AvatarRankRewardView, model.getRankRed());
  }
}
