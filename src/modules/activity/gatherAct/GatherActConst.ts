import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'GatherAct', Form>;

/** Functions of the module `GatherAct`. All of them are about one resource. */
export const GatherActConst = {
  /** Claims the reward for `amount` gathered of a resource. */
  GATHER_STAGE_REQ: 1 as FunctionId<(resource: number, amount: number) => void>,
  /** Claims the reward for the own place. */
  GATHER_RANK_REQ: 3 as FunctionId<(resource: number) => void>,
  /** Loads its ranking: twenty rows more than are shown. */
  GATHER_LOAD_RANK_REQ: 5 as FunctionId<(resource: number, shown: number) => void>,
} as const;
