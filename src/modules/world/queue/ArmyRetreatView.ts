import { ItemListUseViewSkin } from '#common/items/lists/ItemListUseViewSkin.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';

/** Offers the recall item. Who opens it sends the order and closes it: see `recallOnTheWay`. */
export class ArmyRetreatView extends viewOf(ItemListUseViewSkin) {
  override open(callback: (item: number, isBuy: boolean) => unknown): void {
    super.open();
    this.dlg.title = App.tr(3829);
    this.dlg.dlgHeight = 212;
    this.tipLb.visible = false;
    this.itemGrp.height = 96;
    this.list.refreshList([{ id: ItemIds.RETREAT, callback, isCD: false }]);
  }
}
