import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `ConsumeRebate`. */
export const ConsumeRebateConst = {
  /** Claims the reward for an amount. */
  CONSUMERETURNACT_GETAWARD_REQ: 1 as FunctionId<(consume: number) => void>,
} as const;
