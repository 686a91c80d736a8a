import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { ImperialCourtController } from './ImperialCourtController.ts';
import { ImperialCourtView } from './ImperialCourtView.ts';
import { ImperialCourtHistroyRankView, ImperialCourtRankView } from './rankTabs.ts';

const { ImperialCourtMainView: page, ImperialCourtView: targets } = ViewConst;
const { ImperialCourtRankView: week, ImperialCourtHistroyRankView: allTime } = ViewConst;

const ImperialCourtMainSkin = tabbedPage({
  silk: 'war',
  title: tr(20643),
  names: [tr(20643), tr(20644), tr(20645)],
  views: [targets, week, allTime],
});

/** The bounties: who is wanted, and who catches most of them. */
export class ImperialCourtMainView extends viewOf(ImperialCourtMainSkin)<ImperialCourtController> {
  protected override childrenCreated(): void {
    this.setResGp('release_imperialCourt');
    App.ViewManager.registerSub(page, targets, { ImperialCourtView }, this.pageGp);
    App.ViewManager.registerSub(page, week, { ImperialCourtRankView }, this.pageGp);
    App.ViewManager.registerSub(page, allTime, { ImperialCourtHistroyRankView }, this.pageGp);
  }

  override open(tab: ViewId = targets): void {
    super.open();
    this.tabs.openSeclectView(tab);
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(targets, model.getLimitRedDot());
    this.tabs.updateBtnRedPoint(week, model.getRewardRedDot());
  }
}
