import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'TotalRecharge', Form>;

/** Functions of the module `TotalRecharge`. */
export const TotalRechargeConst = {
  /** Claims the reward for an amount. */
  ADDRECHARGE_GETREWARD_REQ: 1 as FunctionId<(target: number) => void>,
} as const;
