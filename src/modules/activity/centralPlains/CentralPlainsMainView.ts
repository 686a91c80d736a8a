import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CentralPlainsAwardView } from './awards/CentralPlainsAwardView.ts';
import { CentralPlainsConst } from './CentralPlainsConst.ts';
import type { CentralPlainsController } from './CentralPlainsController.ts';
import { CentralPlainsShopView } from './CentralPlainsShopView.ts';
import { CentralPlainsJoinView } from './join/CentralPlainsJoinView.ts';
import { CentralPlainsRankView } from './ranks/CentralPlainsRankView.ts';

const { CentralPlainsMainView: main, CentralPlainsJoinView: join, CentralPlainsRankView: ranks } = ViewConst;
const { CentralPlainsAwardView: awards, CentralPlainsShopView: shop } = ViewConst;

const KingBattleMainSkin = tabbedPage({
  silk: 'war',
  title: tr(20770),
  help: ViewMapingIndex.CentralPlains,
  names: [tr(3431), tr(6015), tr(6018), tr(10402)],
  views: [join, ranks, awards, shop],
});

/** The battlefield of two camps: the way there, its rankings, rewards and shop. */
export class CentralPlainsMainView extends viewOf(KingBattleMainSkin)<CentralPlainsController> {
  protected override childrenCreated(): void {
    this.setResGp('release_centralPlains');
    const { pageGp } = this;
    App.ViewManager.registerSub(main, join, { CentralPlainsJoinView }, pageGp);
    App.ViewManager.registerSub(main, ranks, { CentralPlainsRankView }, pageGp);
    App.ViewManager.registerSub(main, awards, { CentralPlainsAwardView }, pageGp);
    App.ViewManager.registerSub(main, shop, { CentralPlainsShopView }, pageGp);
  }

  /** `detail` is for the tab: the ranking that it shows first. */
  override open(tab: number = join, detail?: unknown): void {
    super.open();
    this.tabs.openSeclectView(tab, detail);
    this.updateByModel();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(CentralPlainsConst.PLAINS_LOAD_REQ);
  }

  override updateByModel(_model?: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.PLAINS_WINDOWS_PUSH) return;
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(join, model.getJoinViewRed());
    this.tabs.updateBtnRedPoint(awards, model.getAwardViewRed());
  }
}
