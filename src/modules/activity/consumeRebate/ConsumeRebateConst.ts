import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ConsumeRebate', Form>;

/** Functions of the module `ConsumeRebate`. */
export const ConsumeRebateConst = {
  /** Claims the reward for an amount. */
  CONSUMERETURNACT_GETAWARD_REQ: 1 as FunctionId<(consume: number) => void>,
} as const;
