import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'UnionAct', Form>;

/** Functions of the module `UnionAct`. */
export const UnionConst = {
  /** Claims the reward of a goal, by its type. */
  UNION_ACT_REQ: 1 as FunctionId<(type: number) => void>,
  /** Claims the reward for the alliance's place. */
  UNION_ACT_RANK_REQ: 3 as FunctionId<() => void>,
} as const;
