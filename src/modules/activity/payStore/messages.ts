/*
 * Types the request for a pack and its answer.
 */
import type { PackShopBody } from '../packShops/messages.ts';

declare module '#framework/net/Messages.ts' {
  interface Messages {
    NEW_SALE_REQ: { id: number };
    NEW_SALE_RES: PackShopBody;
  }
}
