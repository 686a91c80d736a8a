import type { EventBody } from '../activity/messages.ts';

export interface DailyClockBody extends EventBody {
  /** Days of the cycle on which the lord has signed in. */
  signs?: number[];
  cycle?: number;
  /** The day of the cycle that it is now. */
  day?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DAILYCLOCK_SIGN_REQ: { day: number };
    DAILYCLOCK_SIGN_RES: DailyClockBody;
  }
}
