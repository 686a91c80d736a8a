import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface LoginActBody extends EventBody {
  /** Days on which the lord has logged in. */
  d?: number;
  /** Days whose gifts he has taken. */
  t?: (number | string)[];
  /** 1: all of them. */
  all?: 0 | 1;
  /** The gifts by days. */
  reward?: Record<string, Reward[]>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    LOGIN_ACT_TAKE_REQ: { day: number };
    LOGIN_ACT_TAKE_RES: LoginActBody;
  }
}
