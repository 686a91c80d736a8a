import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `SuperSlot`. */
export const SuperSlotConst = {
  /** Plays once or ten times. */
  SUPERSLOT_REQ: 1 as FunctionId<(type: number) => void>,
} as const;
