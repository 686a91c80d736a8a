import type { Reward } from '#framework/net/Messages.ts';
import type { AllianceContestBody } from '../allianceContests/messages.ts';

/** A goal of the lord. There is one of each type. */
export interface UnionTarget {
  readonly type: number;
  /** What he has reached and what is wanted; for type 1 in seconds. */
  readonly now: number;
  readonly target: number;
  readonly claimed?: boolean;
  /** Its place among the goals. */
  readonly taskId: number;
  readonly reward: readonly Reward[];
  /** The screen (`ViewMapingIndex`) where it is worked on. */
  readonly window?: number;
  /** With a gap for what is wanted. */
  readonly desc: string;
}

export interface UnionBody extends AllianceContestBody {
  target?: readonly UnionTarget[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    UNION_ACT_REQ: { id: number };
    UNION_ACT_RES: UnionBody;
    UNION_ACT_RANK_REQ: Empty;
    UNION_ACT_RANK_RES: UnionBody;
  }
}
