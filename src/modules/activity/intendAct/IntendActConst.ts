import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Intend', Form>;

/** Functions of the module `Intend`. */
export const IntendActConst = {
  /** Claims the reward of a goal. */
  INTEND_REQ: 1 as FunctionId<(goal: number) => void>,
} as const;
