import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'BattleRank', Form>;

/** Functions of the module `BattleRank`. */
export const BattleRankConst = {
  /** Claims the reward for the own place. */
  DRAGON_RANK_REQ: 1 as FunctionId<() => void>,
} as const;
