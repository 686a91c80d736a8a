import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { leadButton } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArmorOpenType } from '../ArmorConst.ts';
import type { ArmorController } from '../ArmorController.ts';
import { ArmorListItem } from './ArmorListItem.ts';

interface WantedSlot {
  readonly index: number;
  readonly pos: number;
  /** The chart that is to be replaced. */
  readonly uid?: string;
}

const MyArmorSkin = chooseWindow({
  title: tr(20403),
  row: ArmorListItem,
  scene: 'goods',
  hint: tr(20411),
  line: tr(21087),
  lead: [leadButton('drillBtn', { label: tr(21088), play: [SystemId.warDrill, ViewConst.PrewarDrillView] })],
});

/** The charts that fit a slot, also those of other positions. */
export class MyArmorView extends viewOf(MyArmorSkin)<ArmorController> {
  private slot: WantedSlot = { index: 0, pos: 0 };

  protected override childrenCreated(): void {
    this.list.onSelect = (armor) => {
      const { index, pos } = this.slot;
      App.ViewManager.open(ViewConst.ArmorDetailView, { type: ArmorOpenType.MY_TYPE, armor, index, pos });
      App.ViewManager.closeView(this);
    };
  }

  override open(slot: WantedSlot): void {
    super.open();
    this.slot = slot;
    this.updateByModel();
  }

  override updateByModel(): void {
    const charts = this.controller.model.getArmorListByPos(this.slot.index).filter(({ u }) => u !== this.slot.uid);
    showChoices(this, charts);
  }
}
