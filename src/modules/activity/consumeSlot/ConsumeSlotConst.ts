import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `ConsumeSlot`. */
export const ConsumeSlotConst = {
  /** Plays once or ten times. */
  CONSUMESLOT_REQ: 1 as FunctionId<(type: number) => void>,
} as const;
