import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'TravelCountry', Form>;

/** Functions of the module `TravelCountry`. */
export const TravelCountryConst = {
  /** Throws the die. */
  TRAVEL_GAME_REQ: 1 as FunctionId<() => ServerRequest>,
  /** Claims the reward of a goal. The server knows it by a text. */
  TRAVEL_TASK_REQ: 3 as FunctionId<(target: string) => void>,
} as const;
