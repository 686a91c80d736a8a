import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface RedBagBody extends EventBody {
  /** What was topped up since the event started, in the unit of prices. */
  rc?: number;
  /** Amounts whose envelopes were opened. */
  ac?: (number | string)[];
  /** What lies in the envelopes, by their amounts. */
  items?: Record<string, Reward[]>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** The amount as it stands in `items`. */
    REDPACKET_REWARD_REQ: { target: string };
    REDPACKET_REWARD_RES: RedBagBody;
  }
}
