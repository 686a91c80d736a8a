import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { BloodWarController } from './BloodWarController.ts';
import { BloodWarRpView } from './reports/BloodWarRpView.ts';
import { BloodWarRankView, BloodWarRewardView } from './reports/rankViews.ts';
import { BloodWarBigView } from './run/BloodWarBigView.ts';

const { BloodWarMain, BloodWarBig, BloodWarReport, BloodWarRank, BloodWarReward } = ViewConst;

const BloodWarMainSkin = tabbedPage({
  silk: 'war',
  title: tr(7801),
  help: ViewMapingIndex.BloodWarBig,
  names: [tr(7802), tr(7803), tr(7804), tr(7805)],
  views: [BloodWarBig, BloodWarReport, BloodWarRank, BloodWarReward],
  leastHeight: 0,
});

/** The blood war: its run, reports, ranking and rewards. */
export class BloodWarMainView extends viewOf(BloodWarMainSkin)<BloodWarController> {
  protected override childrenCreated(): void {
    const { pageGp } = this;
    App.ViewManager.registerSub(BloodWarMain, BloodWarBig, { BloodWarBigView }, pageGp);
    App.ViewManager.registerSub(BloodWarMain, BloodWarReport, { BloodWarRpView }, pageGp);
    App.ViewManager.registerSub(BloodWarMain, BloodWarRank, { BloodWarRankView }, pageGp);
    App.ViewManager.registerSub(BloodWarMain, BloodWarReward, { BloodWarRewardView }, pageGp);
    this.tabs.onSelectHandler = (tab) => this.showTab(tab as ViewId);
  }

  override open(tab: ViewId = BloodWarBig): void {
    super.open();
    this.showTab(tab);
  }

  private showTab(tab: ViewId): void {
    this.tabs.openSeclectView(tab);
    this.updateByModel();
  }

  /** Behind the choice of a chapter lies the country. */
  override updateByModel(): void {
    const { model } = this.controller;
    const isChoosing = this.tabs.getCurView() === BloodWarBig && model.bloodWar.cp === 0;
    this.dlg.bgImgStr = isChoosing ? 'v1_bg_xuezhanditu_png' : 'v1_bg_zhubeijing_png';
    this.tabs.updateBtnRedPoint(BloodWarBig, model.getRedNum(), 2);
  }
}
