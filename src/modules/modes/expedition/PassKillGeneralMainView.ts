import { buttonList, fullDlg } from '#common/nodes.ts';
import { registerClass } from '#engine/classes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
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

const PassKillGeneralMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(1201), help: ViewMapingIndex.PassKillGeneral },
    buttonList('btnList', {
      names: [tr(1202), tr(1203), tr(1204)],
      views: [PassGeneral, PassGeneralReport, PassGeneralShop],
    }),
    group('content', whole),
  ),
);

/** The expedition: its stages, its reports and its shop. */
export class PassKillGeneralMainView extends viewOf(PassKillGeneralMainSkin)<PassGeneralController> {
  protected override childrenCreated(): void {
    this.setResGp('release_passkillgeneral');
    const { content } = this;
    App.ViewManager.registerSub(PassKillGeneralMain, PassGeneral, { PassGeneralView }, content);
    App.ViewManager.registerSub(PassKillGeneralMain, PassGeneralReport, { PassGeneralReportView }, content);
    App.ViewManager.registerSub(PassKillGeneralMain, PassGeneralShop, { PassGeneralShopView }, content);
    this.dlg.setBackHandler(() => {
      if (!App.ViewManager.isOpen(ViewConst.WarHallView)) App.ViewManager.open(ViewConst.WarHallView);
      App.ViewManager.closeView(this);
    });
  }

  /** `isBack`: the player comes from a fight. */
  override open(page: number = PassGeneral, isBack = false): void {
    super.open();
    this.btnList.openSeclectView(page, isBack);
  }
}

registerClass('PassKillGeneralMainView', PassKillGeneralMainView);
