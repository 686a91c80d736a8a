import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `AvatarUpgAct`. */
export const AvatarUpgActConst = {
  /** Claims the reward for a level. */
  AVATARUPG_GETAWARD_REQ: 1 as FunctionId<(level: number) => void>,
} as const;
