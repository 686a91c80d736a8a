import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'LoginFund', Form>;

/** Functions of the module `LoginFund`. */
export const LoginFundConst = {
  REGISTER_BUY_REQ: 1 as FunctionId<() => void>,
  /** Claims the reward for a day. */
  REGISTER_RECEIVE_AWARD_REQ: 3 as FunctionId<(day: number) => void>,
} as const;
