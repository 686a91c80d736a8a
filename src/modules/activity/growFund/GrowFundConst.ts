import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'GrowFund', Form>;

/** Functions of the module `GrowFund`. */
export const GrowFundConst = {
  /** Claims the reward for a level. */
  GROWTH_FUND_GETAWARD_REQ: 1 as FunctionId<(taskId: number) => void>,
  /** Opens a box of those that all lords share, by its number. */
  GROWTH_FUND_GET_SEVER_AWARD_REQ: 3 as FunctionId<(taskId: number) => void>,
} as const;
