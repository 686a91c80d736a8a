import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'HeroTrainAct', Form>;

/** Functions of the module `HeroTrainAct`. */
export const HeroTrainConst = {
  /** Claims the reward of a goal. */
  TRAINHERO_GETREWARD_REQ: 1 as FunctionId<(goal: number) => void>,
} as const;
