import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `BattleRank`. */
export const BattleRankConst = {
  /** Claims the reward for the own place. */
  DRAGON_RANK_REQ: 1 as FunctionId<() => void>,
} as const;
