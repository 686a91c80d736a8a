import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `PalaceUpg`. */
export const PalaceUpgConst = {
  /** Claims the reward for a level of the palace. */
  PALACEUPG_GETAWARD_REQ: 1 as FunctionId<(level: number) => void>,
} as const;
