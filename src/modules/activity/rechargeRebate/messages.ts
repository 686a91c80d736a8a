import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface RechargeRebateBody extends EventBody {
  /** Each top-up since the event started, in the unit of prices. */
  c?: number[];
  /** Numbers of the gifts that were claimed. */
  aw?: (number | string)[];
  /** By its number, the amount of one top-up that brings a gift, and the gift. */
  conf?: { k: number; v: { k: number; v: Reward[] } }[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    RECHARGERETURNACT_GETAWARD_REQ: { targe: number };
    RECHARGERETURNACT_GETAWARD_RES: RechargeRebateBody;
  }
}
