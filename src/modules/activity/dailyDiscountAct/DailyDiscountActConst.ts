import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `DailyDiscountAct`. */
export const DailyDiscountActConst = {
  /** Opens the free chest. */
  DAILYDISCOUNTUPG_GETAWARD_REQ: 1 as FunctionId<() => void>,
} as const;
