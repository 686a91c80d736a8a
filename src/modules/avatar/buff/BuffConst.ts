import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Buff', Form>;

/** Functions of the module `Buff`. */
export const BuffConst = {
  BUFF_LOAD_REQ: 1 as FunctionId<() => void>,
} as const;
