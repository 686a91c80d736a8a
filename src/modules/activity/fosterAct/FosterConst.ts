import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'FosterAct', Form>;

/** Functions of the module `FosterAct`. */
export const FosterConst = {
  FOSTER_REQ: 1 as FunctionId<(good: number) => void>,
} as const;
