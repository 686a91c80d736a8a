import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ShopConfig } from '#modules/items/shop/ShopConfig.ts';

/** Offers execution orders, without which no captive dies. */
export function buyOrder(): void {
  const good = ShopConfig.getBasGoodByItem(ItemIds.EXECUT_ORDER);
  if (good) App.ViewManager.open(ViewConst.BuyShopGood, { shopType: ShopType.NORMAL, good });
}
