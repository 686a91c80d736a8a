import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Authorization`, as far as others call them. */
export const AuthorizationConst = {
  EMPOWERACT_ATT_REQ: 1 as FunctionId<() => void>,
} as const;
