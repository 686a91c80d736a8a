import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EquipsListViewSkin } from '#modules/equip/widgets/EquipsListViewSkin.ts';
import { DetailType } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';
import { DevicesVo } from '../DevicesVo.ts';
import { DevicesCell } from '../icons/DevicesCell.ts';

const EquipsListSkin = EquipsListViewSkin(tr(21153), DevicesCell, tr(21154), tr(21155));

/** The spare devices, of which one is chosen for a slot. */
export class DevicesMyView extends viewOf(EquipsListSkin)<DevicesController> {
  private slot = 0;

  protected override childrenCreated(): void {
    this.jumpWorldBtn.label = App.tr(1746);
    this.jumpWorldBtn.on('tap', () => {
      App.ViewManager.open(ViewConst.DevicesMainView, ViewConst.DevicesRecView);
      App.ViewManager.closeView(this);
    });
    this.list.onSelect = (vo) => {
      const { slot: pos } = this;
      if (vo instanceof DevicesVo)
        App.ViewManager.open(ViewConst.DevicesDetailView, { vo, type: DetailType.Wear, pos, showBtn: true });
      App.ViewManager.closeView(this);
    };
  }

  override open(slot: number): void {
    super.open();
    this.slot = slot;
    this.updateByModel();
  }

  override updateByModel(): void {
    const devices = this.controller.model.getPackList();
    this.list.refreshList(devices);
    this.emptyGp.visible = devices.length === 0;
  }
}
