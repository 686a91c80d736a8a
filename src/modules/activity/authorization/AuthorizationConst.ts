import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Authorization', Form>;

/** Functions of the module `Authorization`. */
export const AuthorizationConst = {
  /** The player has shown his WeChat profile to the game. */
  EMPOWERACT_ATT_REQ: 1 as FunctionId<() => void>,
  EMPOWERACT_GETAWARD_REQ: 3 as FunctionId<() => void>,
} as const;
