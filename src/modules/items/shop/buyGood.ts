import { costType } from '#common/alerts/costType.ts';
import { str2kv1 } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { getCountSplitStr } from '#common/text/amounts.ts';
import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { ShopConst } from './ShopConst.ts';
import type { ShopGood } from './ShopModel.ts';

const requests = {
  [ShopType.NORMAL]: ShopConst.SHOP_BUY_REQ,
  [ShopType.HONOR]: ShopConst.HONORSHOP_BUY_REQ,
  [ShopType.TIMELIMIT]: ShopConst.SHOP_TIME_BUY_REQ,
} as const;

const asked: Readonly<Record<number, costType>> = {
  [ResourceConst.GOLD]: costType.GOLD,
  [ResourceConst.COIN]: costType.COIN,
};

/** Buys in the shop that has the good. Gold and coins are asked about first, all else is paid at once. */
export function buyGood({ shopType, good }: Pick<ShopGood, 'shopType' | 'good'>, times = 1): void {
  const { k: id, v: price } = str2kv1(good.cost);
  const cost = product(price, times);
  const costTp = asked[id];
  const handler = () => App.ControllerManager.applyFunc(ControllerConst.Shop, requests[shopType], good.id, times);
  if (costTp === undefined) {
    handler();
    return;
  }
  const content = App.tr(12138, getCountSplitStr(cost), ItemConfig.getItemName(id));
  const lord = controllerOf(ControllerConst.Avatar);
  lord?.openCommonCostView({ content, isShowCheckBox: true, cost, costTp, handler });
}
