import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'RechargeRotate', Form>;

/** Functions of the module `RechargeRotate`. */
export const RechargeRotateConst = {
  /** Spins once or ten times. `showAction`: the wheel turns before the prizes show. */
  RECHARGE_ROTATE_REQ: 1 as FunctionId<(times: number, showAction?: boolean) => void>,
} as const;
