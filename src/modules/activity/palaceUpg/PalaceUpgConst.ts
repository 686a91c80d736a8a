import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'PalaceUpg', Form>;

/** Functions of the module `PalaceUpg`. */
export const PalaceUpgConst = {
  /** Claims the reward for a level of the palace. */
  PALACEUPG_GETAWARD_REQ: 1 as FunctionId<(level: number) => void>,
} as const;
