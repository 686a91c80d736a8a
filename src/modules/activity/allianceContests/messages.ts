import type { EventBody } from '../activity/messages.ts';
import type { TierRecord } from '../ranks/tiers.ts';

/** What the server tells of a contest between alliances. */
export interface AllianceContestBody extends EventBody {
  /** The reward for the alliance's place: 0 it waits, 1 it was claimed, 2 this lord does not get it. */
  r?: number;
  /** The alliance's place when the contest has ended. */
  rank?: number;
  rankReward?: readonly TierRecord[];
  /** Alliances with a lower score have no place. */
  condition?: number;
}
