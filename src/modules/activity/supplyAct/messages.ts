import type { TimedOfferBody } from '../offers/TimedOfferVo.ts';

export interface SupplyActBody extends TimedOfferBody {
  /** The pack hides until the lord has played for its `delay`. */
  isOnlineActive?: boolean;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SUPPLY_REQ: { id: number };
    SUPPLY_RES: SupplyActBody;
  }
}
