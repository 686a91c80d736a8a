import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `RechargeSign`. */
export const RechargeSignConst = {
  /** Claims the reward for a day. */
  RECHARGESIGN_REWARD_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
