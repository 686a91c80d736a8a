import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** One of the three gifts for the first top-ups. */
export interface FirstChargeChapter {
  id: number;
  /** 1, 2 or 3. */
  sec: number;
  /** How much the lord has to top up for it in all, in the unit of prices. */
  price: number;
  reward: Reward[];
  /** What comes with the first one for whoever tops up before his palace has reached the level `k`. */
  award?: { k: number; v: Reward[] };
}

export interface FirstChargeBody extends EventBody {
  /** How much he has topped up in all. */
  rc?: number;
  /** Ids of the chapters whose gifts he has. */
  aw?: number[];
  confs?: FirstChargeChapter[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    FIRSTPAY_GETAWARD_REQ: Empty;
    FIRSTPAY_GETAWARD_RES: FirstChargeBody;
  }
}
