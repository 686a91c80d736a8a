import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { leadButton } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { attrChoice, powerChange } from '#modules/equip/attributes/choices.ts';
import { DetailType } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';
import type { DevicesVo } from '../DevicesVo.ts';
import { DevicesIconBase } from '../icons/DevicesIconBase.ts';

/** A spare device, and the one whose place it would take. */
interface Spare {
  readonly vo: DevicesVo;
  readonly worn: DevicesVo | undefined;
}

class DeviceChoice extends choiceRow(DevicesIconBase)<Spare> {
  protected override dataChanged(): void {
    const { vo, worn } = this.data;
    const attributes = modelOf(ControllerConst.Devices)?.getDevicesAttr(vo) ?? [];
    this.icon.data = { vo };
    this.icon.showName(false);
    showChoice(this, {
      name: vo.conf.name,
      values: attributes.map(({ attrId, value, type }) => attrChoice(attrId, value, type)),
      ...powerChange(vo.score, worn?.score),
    });
  }
}

const DevicesMySkin = chooseWindow({
  title: tr(21153),
  row: DeviceChoice,
  scene: 'goods',
  hint: tr(21154),
  line: tr(21155),
  lead: [leadButton('jumpWorldBtn', { label: tr(1746) })],
});

/** The spare devices, of which one is chosen for a slot. */
export class DevicesMyView extends viewOf(DevicesMySkin)<DevicesController> {
  private slot = 0;

  protected override childrenCreated(): void {
    this.jumpWorldBtn.on('tap', () => {
      App.ViewManager.open(ViewConst.DevicesMainView, ViewConst.DevicesRecView);
      App.ViewManager.closeView(this);
    });
    this.list.onSelect = ({ vo }) => {
      App.ViewManager.open(ViewConst.DevicesDetailView, { vo, type: DetailType.Wear, pos: this.slot, showBtn: true });
      App.ViewManager.closeView(this);
    };
  }

  override open(slot: number): void {
    super.open();
    this.slot = slot;
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const worn = model.wornIn(this.slot);
    showChoices(
      this,
      model.getPackList().map((vo) => ({ vo, worn })),
    );
  }
}
