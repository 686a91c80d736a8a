import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `BlessShareAct`. */
export const BlessShareActConst = {
  /** Claims all gifts. */
  GRT_GIFT_REQ: 1 as FunctionId<() => void>,
} as const;
