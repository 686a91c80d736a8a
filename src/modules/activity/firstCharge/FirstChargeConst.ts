import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'FirstCharge', Form>;

/** Functions of the module `FirstCharge`. */
export const FirstChargeConst = {
  /** The server knows which chapter is due. */
  FIRSTPAY_GETAWARD_REQ: 1 as FunctionId<() => void>,
} as const;
