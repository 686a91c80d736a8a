import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'RechargeRebate', Form>;

/** Functions of the module `RechargeRebate`. */
export const RechargeRebateConst = {
  /** Claims a gift by its number. */
  RECHARGERETURNACT_GETAWARD_REQ: 1 as FunctionId<(targe: number) => void>,
} as const;
