/*
 * Types the purchase of a palace pack and its answer.
 */
import type { GiftPackBody } from '../offers/GiftPackVo.ts';

declare module '#framework/net/Messages.ts' {
  interface Messages {
    GIFTPALACE_BUY_REQ: { tid: number };
    GIFTPALACE_BUY_RES: GiftPackBody;
  }
}
