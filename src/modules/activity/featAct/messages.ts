import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { TierRecord } from '../ranks/tiers.ts';

export interface FeatActBody extends EventBody {
  /** Rewards by the merit that they take. */
  stages?: Readonly<Record<string, readonly Reward[]>>;
  /** Rewards by places. */
  ranks?: readonly TierRecord[];
  /** The goals whose rewards were claimed, by their merit. */
  s?: readonly number[];
  /** Merit that the lord has earned in the event. */
  t?: number;
  /** 1: the reward for his place was claimed. */
  r?: number;
  rank?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MILITARY_STAGE_REQ: { num: number };
    MILITARY_STAGE_RES: FeatActBody;
    MILITARY_RANK_REQ: Empty;
    MILITARY_RANK_RES: FeatActBody;
  }
}
