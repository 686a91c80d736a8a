import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'SuperSlot', Form>;

/** Functions of the module `SuperSlot`. */
export const SuperSlotConst = {
  /** Plays once or ten times. */
  SUPERSLOT_REQ: 1 as FunctionId<(type: number) => void>,
} as const;
