import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface LoginFundBody extends EventBody {
  /** The lord has bought the fund. */
  b?: boolean | 0 | 1;
  /** Days on which he has come. */
  ds?: number;
  /** Days whose rewards were claimed. */
  rrds?: (number | string)[];
  /** Price of the fund, and what it would cost otherwise. */
  p?: Reward;
  op?: Reward;
  /** 1: all was claimed. */
  all?: number;
  /** What each day pays. */
  r?: Record<string, Reward[]>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    REGISTER_BUY_REQ: Empty;
    REGISTER_BUY_RES: LoginFundBody;
    /** `d`: the day. */
    REGISTER_RECEIVE_AWARD_REQ: { d: number };
    REGISTER_RECEIVE_AWARD_RES: LoginFundBody;
  }
}
