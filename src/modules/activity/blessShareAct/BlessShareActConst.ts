import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'BlessShareAct', Form>;

/** Functions of the module `BlessShareAct`. */
export const BlessShareActConst = {
  /** Claims all gifts. */
  GRT_GIFT_REQ: 1 as FunctionId<() => void>,
} as const;
