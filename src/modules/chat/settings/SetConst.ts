import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Set`, as far as others call them. */
export const SetConst = {
  /** The city's bar and its ship go, because the player leaves the game. */
  RESET_STATE: 9 as FunctionId<() => void>,
} as const;
