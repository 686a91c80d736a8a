import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `RichSlot`. */
export const RichSlotConst = {
  /** Plays once or ten times. */
  RICHSLOT_REQ: 1 as FunctionId<(type: number) => void>,
} as const;
