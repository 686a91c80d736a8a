import { fingerTapped } from '#common/guide.ts';
import { buttonList, fullDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { OfficialController } from './OfficialController.ts';
import { OfficialInteriorView } from './OfficialInteriorView.ts';
import { OfficialMilitaryView } from './OfficialMilitaryView.ts';

const { OfficialMain, OfficialInterior, OfficialMilitary } = ViewConst;

const OfficialMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '', title: tr(7003), help: ViewMapingIndex.OfficialMain },
    buttonList('tabs', { names: [tr(7001), tr(7002)], views: [OfficialInterior, OfficialMilitary] }),
    group('pageGp', { left: 36, width: 568, top: 176, bottom: 40 }),
  ),
);

/** The offices of the palace: those of the city, and those of the army. */
export class OfficialMainView extends viewOf(OfficialMainSkin)<OfficialController> {
  protected override childrenCreated(): void {
    this.setResGp('release_official');
    App.ViewManager.registerSub(OfficialMain, OfficialInterior, { OfficialInteriorView }, this.pageGp);
    App.ViewManager.registerSub(OfficialMain, OfficialMilitary, { OfficialMilitaryView }, this.pageGp);
    this.tabs.onSelectHandler = (page) => {
      this.tabs.openSeclectView(page);
      if (page === OfficialMilitary) fingerTapped('official_military_tab');
    };
  }

  override open(page: typeof OfficialInterior | typeof OfficialMilitary = OfficialInterior): void {
    super.open();
    this.tabs.openSeclect(page);
    this.tabs.openSeclectView(page);
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(OfficialInterior, Number(model.isInterior()));
    this.tabs.updateBtnRedPoint(OfficialMilitary, Number(model.isMilitary()));
  }
}
