import type { PackShopBody } from '../packShops/messages.ts';

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SALE_ACT_BUY_REQ: { id: number };
    SALE_ACT_BUY_RES: PackShopBody;
  }
}
