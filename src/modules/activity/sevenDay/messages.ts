import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface SevenDayBody extends EventBody {
  /** How many days are open. */
  od?: number;
  /** Counts by goal: all, and those that have changed. */
  ms?: readonly Reward[];
  mUp?: readonly Reward[];
  /** The goals whose rewards were claimed. */
  takes?: readonly number[];
  /** How many goals are reached. */
  bn?: number;
  /** Not 0: the last chest was opened. */
  bg?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SEVENDAY_BOSS_GET_AWARD_REQ: { taskId: number };
    SEVENDAY_BOSS_GET_AWARD_RES: SevenDayBody;
    SEVENDAY_BOSS_GET_BOX_REQ: Empty;
    SEVENDAY_BOSS_GET_BOX_RES: SevenDayBody;
  }
}
