import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Shop', Form>;
type Without = FunctionId<() => void>;
type OfGood = FunctionId<(good: number) => void>;

/** Functions of the module `Shop`. */
export const ShopConst = {
  /** Opens the shop, if it is open to the player. */
  openShopMainView: 1 as Without,
  closeShopMainView: 2 as Without,
  /** From now on the state of the timed shop is asked for when its time has run out. */
  openShopTimer: 3 as Without,
  closeShopTimer: 4 as Without,
  /** With the good, and how often it is bought. */
  SHOP_BUY_REQ: 5 as FunctionId<(good: number, times: number) => void>,
  SHOP_TIME_BUY_REQ: 8 as OfGood,
  SHOP_TIME_REFRESH_REQ: 10 as Without,
  /** Gives a promise that resolves once the server has answered. */
  SHOP_TIME_STATE_REQ: 12 as FunctionId<() => Promise<string>>,
  /** The player has seen the wares of the timed shop. */
  SHOP_TIME_RED_REQ: 14 as Without,
  HONORSHOP_LOAD_REQ: 17 as Without,
  HONORSHOP_BUY_REQ: 19 as OfGood,
} as const;

/** What the quick purchase sells. */
export const ShopQuickBuy = { NORMAL_HERO_CALL: 1, HIGH_HERO_CALL: 2, DEVICES: 3 } as const;
export type ShopQuickBuy = (typeof ShopQuickBuy)[keyof typeof ShopQuickBuy];
