import { str2kv1 } from '#common/cells/pairs.ts';
import { showPrice } from '#common/costs/priceOf.ts';
import { GoodSkin } from '#common/goods/GoodSkin.ts';
import { getItemCount } from '#common/items/held.ts';
import { product } from '#common/text/decimals.ts';
import { formatStock } from '#common/text/numbers.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { buyGood } from './buyGood.ts';
import { type GoodRow, ShopConfig } from './ShopConfig.ts';
import type { ShopGood } from './ShopModel.ts';

/** The ribbon of a good that is cheaper than usual. */
function ribbonOf({ discount = 1 }: GoodRow & { readonly discount?: number }): string {
  const left = product(discount, 100);
  return left < 100 ? `v1_img_shop_${left}sale_png` : '';
}

/** A good of any shop. */
export class ShopGoodItem extends rowOf(GoodSkin)<ShopGood> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  protected override dataChanged(): void {
    const { shopType, good, num = 0, saleOut = false } = this.data;
    const isTimed = shopType === ShopType.TIMELIMIT;
    const isSoldOut = isTimed ? num >= ShopConfig.getTimeGoodNum() : saleOut;
    this.nameLb.text = good.name;
    this.itemView.updateShopGoodItem(good.item, good.icon, good.num, true);
    this.haveLb.text = App.tr(10613, formatStock(getItemCount(good.item)));
    this.saleImg.source = isTimed ? ribbonOf(good) : '';
    const { k: currency, v: price } = str2kv1(good.cost);
    showPrice(this.buyBtn, currency, price, isSoldOut ? App.tr(7725) : undefined);
  }

  /** Normal goods can be bought several at once. */
  private buy(): void {
    if (this.data.shopType === ShopType.NORMAL) App.ViewManager.open(ViewConst.BuyShopGood, this.data);
    else buyGood(this.data);
  }
}
