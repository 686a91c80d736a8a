import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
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

const BloodWarMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(7801), help: ViewMapingIndex.BloodWarBig },
    group('contentGroup', whole),
    buttonList('btnList', {
      names: [tr(7802), tr(7803), tr(7804), tr(7805)],
      views: [BloodWarBig, BloodWarReport, BloodWarRank, BloodWarReward],
    }),
  ),
);

/** The blood war: its run, reports, ranking and rewards. */
export class BloodWarMainView extends viewOf(BloodWarMainSkin)<BloodWarController> {
  protected override childrenCreated(): void {
    const { contentGroup: page } = this;
    App.ViewManager.registerSub(BloodWarMain, BloodWarBig, { BloodWarBigView }, page);
    App.ViewManager.registerSub(BloodWarMain, BloodWarReport, { BloodWarRpView }, page);
    App.ViewManager.registerSub(BloodWarMain, BloodWarRank, { BloodWarRankView }, page);
    App.ViewManager.registerSub(BloodWarMain, BloodWarReward, { BloodWarRewardView }, page);
    this.btnList.onSelectHandler = (tab) => this.showTab(tab as ViewId);
  }

  override open(tab: ViewId = BloodWarBig): void {
    super.open();
    this.showTab(tab);
  }

  private showTab(tab: ViewId): void {
    this.btnList.openSeclectView(tab);
    this.updateByModel();
  }

  /** Behind the choice of a chapter lies the country. */
  override updateByModel(): void {
    const { model } = this.controller;
    const isChoosing = this.btnList.getCurView() === BloodWarBig && model.bloodWar.cp === 0;
    this.fullDlg.bgImgStr = isChoosing ? 'v1_bg_xuezhanditu_png' : 'v1_bg_zhubeijing_png';
    this.btnList.updateBtnRedPoint(BloodWarBig, model.getRedNum(), 2);
  }
}
