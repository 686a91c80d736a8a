import type { PackShopBody } from '../packShops/messages.ts';

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MARKET_RECHARGE_REQ: { id: number };
    MARKET_RECHARGE_RES: PackShopBody;
  }
}
