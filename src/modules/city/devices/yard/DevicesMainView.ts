import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { DevicesController } from '../DevicesController.ts';
import { DevicesRecView } from '../growth/DevicesRecView.ts';
import { DevicesPackView } from './DevicesPackView.ts';
import { DevicesView } from './DevicesView.ts';

const { DevicesView: slots, DevicesPackView: bag, DevicesRecView: draws } = ViewConst;

const DevicesMainSkin = tabbedPage({
  silk: 'camp',
  title: tr(21143),
  help: ViewMapingIndex.devices,
  names: [tr(21143), tr(4101), tr(21145)],
  views: [slots, bag, draws],
});

/** The Device Yard: its slots, the spare devices, and the draws. */
export class DevicesMainView extends viewOf(DevicesMainSkin)<DevicesController> {
  protected override childrenCreated(): void {
    this.setResGp('release_devices');
    const { ViewManager } = App;
    ViewManager.registerSub(ViewConst.DevicesMainView, slots, { DevicesView }, this.pageGp);
    ViewManager.registerSub(ViewConst.DevicesMainView, bag, { DevicesPackView }, this.pageGp);
    ViewManager.registerSub(ViewConst.DevicesMainView, draws, { DevicesRecView }, this.pageGp);
  }

  override open(page: number = slots): void {
    super.open();
    this.updateByModel();
    this.tabs.openSeclectView(page);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(slots, model.isDevicesViewRedDot());
    this.tabs.updateBtnRedPoint(draws, model.isRecruitRedDot());
  }
}
