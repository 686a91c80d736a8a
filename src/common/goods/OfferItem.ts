/*
 * Shows one offer as a cell and starts its purchase. The data fills the labels, icon and price; a
 * tap checks the player's purse and then hands over to `buy`, which each shop's subclass supplies.
 */
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { showPrice } from '../costs/priceOf.ts';
import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { ItemUtils } from '../items/ItemUtils.ts';
import { formatStock } from '../text/numbers.ts';
import { say } from '../tips/say.ts';
import { GoodSkin } from './GoodSkin.ts';
import type { Offer } from './offers.ts';

/** A good of a mode's shop. */
export abstract class OfferItem extends rowOf(GoodSkin)<Offer> {
  /**
   * `good` is the id of the offer, not that of the item sold.
   */
  protected abstract buy(good: number): void;

  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.tryToBuy, this);
  }

  protected override dataChanged(): void {
    const { good, hadBuy } = this.data;
    const { item, cost } = good;
    this.nameLb.text = ItemConfig.getItemName(item.id);
    this.itemView.update(item.id, item.c);
    this.haveLb.text = App.tr(10613, formatStock(getItemCount(item.id)));
    // Only these parts turn grey: the silk panel below them would turn white.
    for (const part of [this.nameLb, this.itemView, this.haveLb]) part.grey = hadBuy;
    showPrice(this.buyBtn, cost.id, cost.c, hadBuy ? App.tr(7725) : undefined);
  }

  private tryToBuy(): void {
    const { id, good } = this.data;
    // The balance is looked up at the tap, since it may have changed after the cell was drawn. If
    // it falls short, the message names the currency.
    if (ItemUtils.isItemEnough(good.cost.id, good.cost.c)) this.buy(id);
    else say(9009, ItemConfig.getItemName(good.cost.id));
  }
}
