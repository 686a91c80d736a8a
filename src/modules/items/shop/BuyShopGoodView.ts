import { str2kv1 } from '#common/cells/pairs.ts';
import { BuyingView, timesToBuy } from '#common/items/buying/BuyingView.ts';
import { getItemCount } from '#common/items/held.ts';
import { App } from '#framework/App.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { buyGood } from './buyGood.ts';
import { ShopConfig } from './ShopConfig.ts';
import type { ShopGood } from './ShopModel.ts';

/** Sells a good of the shops. Only those of the normal one can be bought several at once. */
export class BuyShopGoodView extends BuyingView {
  private entry: ShopGood | undefined;

  override open(entry: ShopGood): void {
    super.open();
    this.entry = entry;
    const { item, name, num: count, cost } = entry.good;
    const { k: id, v: price } = str2kv1(cost);
    const isNormal = entry.shopType === ShopType.NORMAL;
    const most = isNormal ? timesToBuy(getItemCount(id), price, ShopConfig.getNorGoodMaxNum()) : 1;
    this.offer({ item, name, count, cost: [id, price], most });
  }

  protected override buy(): void {
    const { entry, buyNum } = this;
    App.ViewManager.closeView(this);
    if (entry) buyGood(entry, buyNum);
  }
}
