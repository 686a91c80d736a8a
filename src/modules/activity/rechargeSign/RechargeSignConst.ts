import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'RechargeSign', Form>;

/** Functions of the module `RechargeSign`. */
export const RechargeSignConst = {
  /** Claims the reward for a day. */
  RECHARGESIGN_REWARD_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
