import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'DayPay', Form>;

/** Functions of the module `DayPay`. */
export const DayPayConst = {
  /** Claims the reward for an amount. */
  DAYPAY_REQ: 1 as FunctionId<(id: number) => void>,
} as const;
