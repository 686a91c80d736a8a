import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'Set', Form>;

/** Functions of the module `Set`. */
export const SetConst = {
  SETTING_LOAD_REQ: 2 as FunctionId<() => Promise<string>>,
  /** Flips an option of `SetOpt` or a kind of `SetMessage`. */
  SETTING_SELECT_REQ: 4 as FunctionId<(option: number) => ServerRequest>,
  /** The quiet hours, from 0 to 23. */
  SETTING_UPDATETIME_REQ: 6 as FunctionId<(start: number, end: number) => void>,
  /** The city's bar and its ship go, because the player leaves the game. */
  RESET_STATE: 9 as FunctionId<() => void>,
} as const;

/** Kinds of messages that the list of options can hold. No screen offers them. */
export const SetMessage = {
  TRAINING_FINISH: 21,
  ENERGY_FULL: 22,
  SCIENCE_FINISH: 23,
  BUILD_FINISH: 24,
  PRODUCTION_FINISH: 25,
  CASTLE_FINISH: 26,
} as const;
