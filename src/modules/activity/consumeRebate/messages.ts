import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface ConsumeRebateBody extends EventBody {
  /** What the lord has spent since the event started. */
  c?: number;
  /** Amounts whose rewards were claimed. */
  aw?: (number | string)[];
  /** A reward for each amount. */
  conf?: { k: number; v: Reward[] }[];
  /** What must be spent. */
  cid?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CONSUMERETURNACT_GETAWARD_REQ: { consume: number };
    CONSUMERETURNACT_GETAWARD_RES: ConsumeRebateBody;
  }
}
