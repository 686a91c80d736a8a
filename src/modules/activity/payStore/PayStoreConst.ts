import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'PayStoreAct', Form>;

/** Functions of the module `PayStoreAct`. */
export const PayStoreConst = {
  /** Takes the free pack; the others are paid for with money. */
  NEW_SALE_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
