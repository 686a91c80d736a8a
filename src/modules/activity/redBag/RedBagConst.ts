import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'RedBag', Form>;

/** Functions of the module `RedBag`. */
export const RedBagConst = {
  /** Opens the envelope for an amount, written as the server wrote it. */
  REDPACKET_REWARD_REQ: 1 as FunctionId<(target: string) => void>,
} as const;
