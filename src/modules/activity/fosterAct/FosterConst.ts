import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `FosterAct`. */
export const FosterConst = {
  FOSTER_REQ: 1 as FunctionId<(good: number) => void>,
} as const;
