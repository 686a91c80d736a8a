import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface HeroTrainBody extends EventBody {
  /** The goals of this run. */
  taskIds?: readonly number[];
  /** Counts by goal. */
  pros?: readonly Reward[];
  /** The goals whose rewards were claimed. */
  hasget?: readonly number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TRAINHERO_GETREWARD_REQ: { taskId: number };
    TRAINHERO_GETREWARD_RES: HeroTrainBody;
  }
}
