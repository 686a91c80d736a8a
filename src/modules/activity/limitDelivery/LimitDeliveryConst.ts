import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LimitDelivery`. */
export const LimitDeliveryConst = {
  /** Claims the reward of a goal. */
  LIMIT_GIFT_GETAWARD_REQ: 1 as FunctionId<(goal: number) => void>,
} as const;
