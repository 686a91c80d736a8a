import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'RichSlot', Form>;

/** Functions of the module `RichSlot`. */
export const RichSlotConst = {
  /** Plays once or ten times. */
  RICHSLOT_REQ: 1 as FunctionId<(type: number) => void>,
} as const;
