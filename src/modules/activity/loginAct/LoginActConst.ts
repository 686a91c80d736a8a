import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'LoginAct', Form>;

/** Functions of the module `LoginAct`. */
export const LoginActConst = {
  LOGIN_ACT_TAKE_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
