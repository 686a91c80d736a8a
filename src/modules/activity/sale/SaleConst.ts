import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Sale', Form>;

/** Functions of the module `Sale`. */
export const SaleConst = {
  SALE_ACT_BUY_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
