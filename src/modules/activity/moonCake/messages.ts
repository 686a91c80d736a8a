import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** Cakes that one lord has given to another. */
export interface CakeGift {
  /** Its chat message names it, too. */
  uuid: number;
  cakeId: number;
  num: number;
  /** Who has given it. */
  give: number;
  /** The gift was taken. */
  get: boolean;
}

type ByItem<Value> = Readonly<Record<string, Value>>;

export interface MoonCakeActBody extends EventBody {
  /** How many cakes of each kind the lord can give away. */
  pc?: ByItem<number>;
  /** Gifts to him. A gift is looked for in `crc` first; the two lists don't differ otherwise. */
  crc?: ByItem<CakeGift[]>;
  rc?: ByItem<CakeGift[]>;
  /** Gifts by him. */
  gc?: ByItem<CakeGift[]>;
  /** What is sold, each for `v` of `k`. */
  shop?: ByItem<Reward>;
  /** What each cake is made of. */
  make?: ByItem<Reward[]>;
  /** How many he has opened, and how many he may open in all. */
  cot?: ByItem<number>;
  number?: ByItem<number>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `i`: the item, `n`: how many. */
    CAKE_PURCHASE_REQ: { i: string; n: number };
    CAKE_PURCHASE_RES: MoonCakeActBody;
    /** `i`: the cake, `n`: how many. */
    CAKE_OPEN_REQ: { i: number; n: number };
    CAKE_OPEN_RES: MoonCakeActBody;
    /** `i`: the cake. */
    CAKE_MAKE_REQ: { i: string };
    CAKE_MAKE_RES: MoonCakeActBody;
    /** `r`: the friend, `i`: the cake, `n`: how many. */
    CAKE_GIVE_REQ: { r: number; i: string; n: number };
    CAKE_GIVE_RES: MoonCakeActBody;
    CAKE_RECEIVE_REQ: { uid: number };
    CAKE_RECEIVE_RES: MoonCakeActBody;
  }
}
