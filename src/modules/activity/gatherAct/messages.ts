import type { Reward } from '#framework/net/Messages.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { TierRecord } from '../ranks/tiers.ts';

type ByResource<Value> = Readonly<Record<number, Value>>;

export interface GatherActBody extends EventBody {
  /** Goals: the amount of a resource to gather (`s`), and the rewards for it. */
  stages?: readonly { readonly s: Reward; readonly items: readonly Reward[] }[];
  /** Rewards by places, the same for each resource. */
  ranks?: readonly TierRecord[];
  /** The goals whose rewards were claimed, by their amounts. */
  s?: ByResource<readonly number[]>;
  /** What the lord has gathered. */
  c?: ByResource<number>;
  rank?: ByResource<number>;
  /** The last place that is told to its lord. */
  lim?: number;
  /** Resources whose reward for the own place was claimed. */
  rob?: readonly number[];
  /** The ranking of a resource, from the first place on. */
  r?: { readonly type: number; readonly msgs: readonly RankVo[] };
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    GATHER_STAGE_REQ: { type: number; num: number };
    GATHER_STAGE_RES: GatherActBody;
    GATHER_RANK_REQ: { type: number };
    GATHER_RANK_RES: GatherActBody;
    /** The reply holds the first `count` + 20 rows. */
    GATHER_LOAD_RANK_REQ: { type: number; count: number };
    GATHER_LOAD_RANK_RES: GatherActBody;
  }
}
