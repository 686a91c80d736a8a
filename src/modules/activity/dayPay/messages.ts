import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface DayPayBody extends EventBody {
  /** What was topped up today, in the unit of prices. */
  recharge?: number;
  /** Rewards by their amounts. */
  rewardConf?: Record<string, Reward[]>;
  /** The amounts that were reached: 0 if the reward was claimed. */
  result?: Record<string, number>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DAYPAY_REQ: { id: number };
    DAYPAY_RES: DayPayBody;
  }
}
