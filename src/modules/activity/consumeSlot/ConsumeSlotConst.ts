import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ConsumeSlot', Form>;

/** Functions of the module `ConsumeSlot`. */
export const ConsumeSlotConst = {
  /** Plays once or ten times. */
  CONSUMESLOT_REQ: 1 as FunctionId<(type: number) => void>,
} as const;
