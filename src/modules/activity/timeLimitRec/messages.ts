import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface TimeLimitRecBody extends EventBody {
  /** Free draws that the lord has had; in the third event, all draws towards its hero. */
  count?: number;
  /** Free draws that there are; in the third event, those that he has had. */
  freeCount?: number;
  /** Prices of one draw and of ten. */
  cost?: Reward[];
  /** What the draws bring besides, an entry for each of them. */
  drop?: Reward[];
  /** Heroes whom the tavern does not offer meanwhile. */
  shield?: number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** 1 draws once, 2 ten times. */
    LIMIT_STORE_REQ: { type: number };
    LIMIT_STORE_RES: TimeLimitRecBody & { reward?: Reward[] };
    LIMIT_STORE2_REQ: { type: number };
    LIMIT_STORE2_RES: TimeLimitRecBody & { reward?: Reward[] };
    NEWDRAW_REQ: { isTen: boolean };
    NEWDRAW_RES: TimeLimitRecBody & { ob?: Reward[] };
  }
}
