/*
 * Shows one offer of the example page with its icon, name and price, and opens the item's details
 * from its button.
 */
import { showItemDetail } from '#common/items/showItemDetail.ts';
import { registerClass } from '#engine/classes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { ExampleRowSkin } from './ExampleSkin.ts';
import type { Offer } from './offers.ts';

export class ExampleRow extends rowOf<typeof ExampleRowSkin, Offer>('ExampleRowSkin') {
  protected override childrenCreated(): void {
    // The offer is read at the tap, not when the row is made, since a row can be given other data
    // later.
    this.detailBtn.on('tap', () => showItemDetail(this.data.id));
  }

  protected override dataChanged(): void {
    const { id, name, count, price } = this.data;
    this.icon.update(id, count);
    this.nameLb.text = name;
    this.priceLb.markup = App.tr(21403, count, price);
  }
}

// The skin asks for its rows by this name, so the two must stay alike.
registerClass('ExampleRow', ExampleRow);
