import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'FeatAct', Form>;

/** Functions of the module `FeatAct`. */
export const FeatActConst = {
  /** Claims the reward for so much merit. */
  MILITARY_STAGE_REQ: 1 as FunctionId<(merit: number) => void>,
  /** Claims the reward for the own place. */
  MILITARY_RANK_REQ: 3 as FunctionId<() => void>,
} as const;
