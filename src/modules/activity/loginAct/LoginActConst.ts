import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LoginAct`. */
export const LoginActConst = {
  LOGIN_ACT_TAKE_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
