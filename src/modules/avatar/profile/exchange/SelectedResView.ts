import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { type Accept, SelectedView } from './SelectedView.ts';

const { SILVER, WOOD, STONE, IRON, FOOD } = ResourceConst;

/** Lets the player choose a resource of his city. */
export class SelectedResView extends SelectedView {
  override open(accept: Accept): void {
    super.open();
    const resources = [SILVER, WOOD, STONE, IRON, FOOD].map((k) => ({ k, v: ItemUtils.getItemCount(k) }));
    this.show(10246, resources, accept);
    this.list.itemList.selectedIndex = 0;
  }
}
