import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `HeroTrainAct`. */
export const HeroTrainConst = {
  /** Claims the reward of a goal. */
  TRAINHERO_GETREWARD_REQ: 1 as FunctionId<(goal: number) => void>,
} as const;
