import { ShopType } from '#framework/ids/ShopType.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { ShopConfig } from './ShopConfig.ts';
import { ShopQuickBuy } from './ShopConst.ts';

export const openings: Openings = {
  ShopMain: [],
  'ShopMain.honour': [ShopType.HONOR],
  'ShopMain.timed': [ShopType.TIMELIMIT],
  BuyShopGood: () => [{ shopType: ShopType.NORMAL, good: Object.values(ShopConfig.base)[0] }],
  BatchBuy: [{ id: 30001, costId: 2, price: 100 }],
  ShopQuickBuy: [{ shopType: ShopQuickBuy.NORMAL_HERO_CALL }],
};
