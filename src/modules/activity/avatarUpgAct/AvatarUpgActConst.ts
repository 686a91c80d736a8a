import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'AvatarUpgAct', Form>;

/** Functions of the module `AvatarUpgAct`. */
export const AvatarUpgActConst = {
  /** Claims the reward for a level. */
  AVATARUPG_GETAWARD_REQ: 1 as FunctionId<(level: number) => void>,
} as const;
