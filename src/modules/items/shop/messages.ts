import type { Reward } from '#framework/net/Messages.ts';

/** What has changed in the shops; what is left out stays as it was. */
export interface ShopUpdate {
  /** Refreshes used in the timed shop. */
  r?: number;
  /** Its goods, and how often each was bought. */
  p?: Reward[];
  /** 1 while it is open. */
  io?: 0 | 1;
  /** 1 while the lord has not seen its goods. */
  red?: number;
  /** Seconds until it closes, or opens. */
  cd?: number;
  /** Goods of the honour shop, and those that were bought. */
  shop?: number[];
  bi?: number[];
}

interface Purchase {
  pid: number;
}
interface Gained {
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SHOP_BUY_REQ: Purchase & { num: number };
    SHOP_BUY_RES: Gained;
    SHOP_TIME_BUY_REQ: Purchase;
    /** The good, and how often it was bought by now. */
    SHOP_TIME_BUY_RES: Gained & { b: Reward };
    SHOP_TIME_REFRESH_REQ: Empty;
    SHOP_TIME_REFRESH_RES: ShopUpdate;
    SHOP_TIME_RED_REQ: Empty;
    SHOP_TIME_RED_RES: ShopUpdate;
    SHOP_TIME_STATE_REQ: Empty;
    /** Only confirms: the state comes with the push. */
    SHOP_TIME_STATE_RES: Empty;
    SHOP_TIME_OPEN_PUSH: ShopUpdate;
    HONORSHOP_LOAD_REQ: Empty;
    HONORSHOP_LOAD_RES: ShopUpdate;
    HONORSHOP_BUY_REQ: Purchase;
    HONORSHOP_BUY_RES: ShopUpdate & Gained;
    HONORSHOP_UPDATE_PUSH: ShopUpdate;
  }
}
