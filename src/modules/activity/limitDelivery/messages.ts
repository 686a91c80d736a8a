import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface LimitDeliveryBody extends EventBody {
  /** The goals of this run. */
  confs?: readonly number[];
  /** Counts by goal. */
  ms?: readonly Reward[];
  /** The goals whose rewards were claimed. */
  takes?: readonly number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    LIMIT_GIFT_GETAWARD_REQ: { taskId: number };
    LIMIT_GIFT_GETAWARD_RES: LimitDeliveryBody;
  }
}
