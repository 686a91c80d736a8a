import { ShopConfig } from '#modules/items/shop/ShopConfig.ts';
import { getItemCount } from '../held.ts';
import { BuyingView, timesToBuy } from './BuyingView.ts';

/** What another shop sells. */
interface Good {
  /** The number by which the buyer's handler knows the item. */
  readonly index?: number;
  readonly itemId: number;
  readonly itemName?: string;
  readonly itemCount?: number;
  readonly costId: number;
  readonly price: number;
  /** How much of `costId` the player has; absent: as the bag and his record say. */
  readonly costItemCount?: number;
}

/** Sells goods of other shops than the usual ones. It stays open after a purchase. */
export class SelectItemView extends BuyingView {
  private good: Good | undefined;
  private handler: ((index: number, count: number) => unknown) | undefined;

  override open(good: Good, handler?: (index: number, count: number) => unknown): void {
    super.open();
    this.good = good;
    this.handler = handler;
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  override dataReloaded(): void {
    this.draw();
  }

  private draw(): void {
    if (!this.good) return;
    const { itemId: item, itemName: name = '', itemCount: count = 0, costId, price } = this.good;
    const owned = this.good.costItemCount || getItemCount(costId);
    const most = timesToBuy(owned, price, ShopConfig.getNorGoodMaxNum());
    this.offer({ item, name, count, cost: [costId, price], most });
  }

  protected override buy(): void {
    this.handler?.(this.good?.index ?? 0, this.buyNum);
  }
}
