import type { EventBody } from '../activity/messages.ts';
import type { TierRecord } from '../ranks/tiers.ts';

export interface BattleRankBody extends EventBody {
  /** Rewards by places. */
  ranks?: readonly TierRecord[];
  /** 1: the reward was claimed. */
  r?: number;
  rank?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DRAGON_RANK_REQ: Empty;
    DRAGON_RANK_RES: BattleRankBody;
  }
}
