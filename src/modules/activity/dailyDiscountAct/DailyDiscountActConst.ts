import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'DailyDiscountAct', Form>;

/** Functions of the module `DailyDiscountAct`. */
export const DailyDiscountActConst = {
  /** Opens the free chest. */
  DAILYDISCOUNTUPG_GETAWARD_REQ: 1 as FunctionId<() => void>,
} as const;
