import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Buff`. */
export const BuffConst = {
  BUFF_LOAD_REQ: 1 as FunctionId<() => void>,
} as const;
