import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { PassGeneralController } from './PassGeneralController.ts';
import { PassGeneralReportView } from './PassGeneralReportView.ts';
import { PassGeneralShopView } from './shop/PassGeneralShopView.ts';
import { PassGeneralView } from './stage/PassGeneralView.ts';

const { PassKillGeneralMain, PassGeneral, PassGeneralReport, PassGeneralShop } = ViewConst;

const PassKillGeneralMainSkin = tabbedPage({
  silk: 'war',
  title: tr(1201),
  help: ViewMapingIndex.PassKillGeneral,
  names: [tr(1202), tr(1203), tr(1204)],
  views: [PassGeneral, PassGeneralReport, PassGeneralShop],
  leastHeight: 0,
});

/** The expedition: its stages, its reports and its shop. */
export class PassKillGeneralMainView extends viewOf(PassKillGeneralMainSkin)<PassGeneralController> {
  protected override childrenCreated(): void {
    this.setResGp('release_passkillgeneral');
    const { pageGp } = this;
    App.ViewManager.registerSub(PassKillGeneralMain, PassGeneral, { PassGeneralView }, pageGp);
    App.ViewManager.registerSub(PassKillGeneralMain, PassGeneralReport, { PassGeneralReportView }, pageGp);
    App.ViewManager.registerSub(PassKillGeneralMain, PassGeneralShop, { PassGeneralShopView }, pageGp);
    this.dlg.setBackHandler(() => {
      if (!App.ViewManager.isOpen(ViewConst.WarHallView)) App.ViewManager.open(ViewConst.WarHallView);
      App.ViewManager.closeView(this);
    });
  }

  /** `isBack`: the player comes from a fight. */
  override open(page: number = PassGeneral, isBack = false): void {
    super.open();
    this.tabs.openSeclectView(page, isBack);
  }
}
