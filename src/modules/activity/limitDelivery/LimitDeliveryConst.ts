import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'LimitDelivery', Form>;

/** Functions of the module `LimitDelivery`. */
export const LimitDeliveryConst = {
  /** Claims the reward of a goal. */
  LIMIT_GIFT_GETAWARD_REQ: 1 as FunctionId<(goal: number) => void>,
} as const;
