import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface TotalRechargeBody extends EventBody {
  /** What was topped up since the event started, in the unit of prices. */
  r?: number;
  /** Amounts whose rewards were claimed. */
  hasget?: (number | string)[];
  /** A reward for each amount. */
  confRec?: { k: number; v: Reward[] }[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ADDRECHARGE_GETREWARD_REQ: { target: number };
    ADDRECHARGE_GETREWARD_RES: TotalRechargeBody;
  }
}
