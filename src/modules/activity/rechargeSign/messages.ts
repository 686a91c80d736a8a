import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface RechargeSignBody extends EventBody {
  /** What each day asks for, in the unit of prices, and pays. */
  conf?: { day: number; money: number; reward: Reward[] }[];
  /** Days on which the lord topped up enough. */
  day?: number;
  /** What he topped up today. */
  c?: number;
  /** 1: that was enough for today. */
  sign?: number;
  /** Days whose rewards were claimed: all with `conf`, else those that are new or all. */
  aw?: (number | string)[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    RECHARGESIGN_REWARD_REQ: { day: number };
    RECHARGESIGN_REWARD_RES: RechargeSignBody;
  }
}
