import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Authorization`. */
export const AuthorizationConst = {
  /** The player has shown his WeChat profile to the game. */
  EMPOWERACT_ATT_REQ: 1 as FunctionId<() => void>,
  EMPOWERACT_GETAWARD_REQ: 3 as FunctionId<() => void>,
} as const;
