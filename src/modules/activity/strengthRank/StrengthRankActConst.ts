import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'StrengthRank', Form>;

/** Functions of the module `StrengthRank`. */
export const StrengthRankActConst = {
  /** Claims the reward for the own place. */
  STRENGTHRANK_GETAWARD_REQ: 1 as FunctionId<() => void>,
  /** Loads who leads the ranking. */
  STRENGTHRANK_FIRSTPLAYERINFO_REQ: 3 as FunctionId<() => void>,
  /** Claims the reward for so much power. */
  SCORERANK_TARGETAWARD_REQ: 5 as FunctionId<(power: number) => void>,
} as const;
