import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface StrengthRankActBody extends EventBody {
  /** The lord's place; −1: behind the last that has a reward of its own. */
  index?: number;
  /** The rewards (`v`) for reaching a power (`k`). */
  targetMsg?: readonly { readonly k: number; readonly v: readonly Reward[]; readonly isGet?: number }[];
  /** The goals whose rewards were claimed. */
  hasget?: readonly number[];
  /** What the places from the first to the last of `rs` get. */
  rankMsg?: readonly { readonly rs: readonly number[]; readonly o: readonly Reward[] }[];
  /** What everybody behind them gets. */
  otherRank?: readonly Reward[];
  /** 1: the reward for the place was not claimed yet. */
  rankFlag?: number;
}

/** Who leads the ranking. */
export interface FirstLord {
  icId?: string | number;
  name?: string;
  score?: number;
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SCORERANK_RANKAWARD_REQ: Empty;
    SCORERANK_RANKAWARD_RES: StrengthRankActBody;
    SCORERANK_TARGETAWARD_REQ: { target: number };
    SCORERANK_TARGETAWARD_RES: StrengthRankActBody;
    SCORERANK_LOADFIRST_REQ: Empty;
    SCORERANK_LOADFIRST_RES: FirstLord;
  }
}
