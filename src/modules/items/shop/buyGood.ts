import { askMoney } from '#common/alerts/askPrice.ts';
import { str2kv1 } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { ShopConst } from './ShopConst.ts';
import type { ShopGood } from './ShopModel.ts';

const requests = {
  [ShopType.NORMAL]: ShopConst.SHOP_BUY_REQ,
  [ShopType.HONOR]: ShopConst.HONORSHOP_BUY_REQ,
  [ShopType.TIMELIMIT]: ShopConst.SHOP_TIME_BUY_REQ,
} as const;

/** Buys in the shop that has the good. Gold and coins are asked about first, all else is paid at once. */
export function buyGood({ shopType, good }: Pick<ShopGood, 'shopType' | 'good'>, times = 1): void {
  const { k, v } = str2kv1(good.cost);
  askMoney({ k, v: product(v, times) }, 12138, () =>
    App.ControllerManager.applyFunc(ControllerConst.Shop, requests[shopType], good.id, times),
  );
}
