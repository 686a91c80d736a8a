/*
 * Runs the example page: a tab or a search text decides the offers, the chosen offer and the count
 * decide the cost, and the buy button sends both on. Each change redoes all that depends on it, so
 * a new list also renews the cost.
 */
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ExampleConst } from './ExampleConst.ts';
import './ExampleRow.ts';
import type { ExampleSkin } from './ExampleSkin.ts';
import { type Offer, offersOf } from './offers.ts';

export class ExampleView extends viewOf<typeof ExampleSkin>('ExampleSkin') {
  protected override childrenCreated(): void {
    for (const part of [this.tabs, this.search]) part.on('change', this.showOffers, this);
    for (const part of [this.offers, this.count]) part.on('change', this.showCost, this);
    this.buyBtn.on('tap', this.buy, this);
  }

  override open(category: PackCategory = PackCategory.OTHER): void {
    super.open();
    this.tabs.openSeclect(category);
    // Called outright, so the list is filled whether or not choosing the tab reports a change.
    this.showOffers();
  }

  private showOffers(): void {
    this.offers.data = offersOf(this.tabs.getCurView() as PackCategory, this.search.text);
    // A new list starts with its first offer chosen; the cost must follow after this.
    this.offers.selectedIndex = 0;
    this.showCost();
  }

  private get chosen(): Offer | undefined {
    return this.offers.selectedItem;
  }

  private showCost(): void {
    // A search without a match leaves nothing chosen: the button is off and the cost 0.
    this.buyBtn.enabled = this.chosen !== undefined;
    this.cost.show(ResourceConst.COIN, (this.chosen?.price ?? 0) * this.count.value);
  }

  private buy(): void {
    const { id = 0, count = 0 } = this.chosen ?? {};
    // The server gets single things, not offers: a dozen taken twice is 24.
    this.applyFunc(ExampleConst.EXAMPLE_BUY_REQ, id, count * this.count.value);
  }
}
