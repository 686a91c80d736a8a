import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Invade', Form>;

/** Functions of the module `Invade`. */
export const InvadeConst = {
  INVADE_LOAD_REQ: 1 as FunctionId<() => void>,
  /** Begins the trial for the whole alliance. */
  INVADE_OPEN_REQ: 2 as FunctionId<() => void>,
  INVADE_GETRANKAWARD_REQ: 3 as FunctionId<() => void>,
  /** With the row of the reward. */
  INVADE_GETAWARD_REQ: 4 as FunctionId<(reward: number) => void>,
} as const;

/** `ss` of the trial. */
export const InvadeState = { closed: 0, running: 1, over: 2 } as const;
