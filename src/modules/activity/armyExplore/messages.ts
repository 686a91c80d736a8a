import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What the places from the first number to the second get. */
export interface ExploreTier {
  readonly k: readonly [first: number, last: number];
  readonly v: readonly Reward[];
}

export interface ArmyExploreActBody extends EventBody {
  /** The rules of this run. What they leave out is 0 or empty. */
  conf?: {
    readonly freeTime?: number;
    readonly singleCost?: readonly Reward[];
    readonly tenCost?: readonly Reward[];
    /** The drop in each ruin, from 1 to 20. */
    readonly drop?: readonly Reward[];
    readonly reward?: readonly ExploreTier[];
    /** Least score for a place. */
    readonly condition?: number;
    readonly rankshow?: number;
    /** What the ruins show: "30001,30011,…". */
    readonly icon?: string;
  };
  /** Other than 0: the reward of his place was claimed. */
  take?: number;
  /** Free draws that he has had. */
  free?: number;
  /** His score. */
  itl?: number;
  /** The ruins that the scouts have searched. */
  show?: number[];
  /** What they have found, and what they bring besides. */
  ob?: Reward[];
  ob2?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    EXPLOREACT_LOTTER_REQ: { type: number };
    EXPLOREACT_LOTTER_RES: ArmyExploreActBody;
    EXPLOREACT_GETAWARD_REQ: Empty;
    EXPLOREACT_GETAWARD_RES: ArmyExploreActBody;
  }
}
