import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'MorraAct', Form>;

/** Functions of the module `MorraAct`. */
export const MorraConst = {
  /** Opens the daily box. */
  MORRA_DAILY_REQ: 1 as FunctionId<() => void>,
  /** Claims the reward for so many points. */
  MORRA_POINT_REQ: 3 as FunctionId<(points: number) => void>,
  MORRA_GAME_REQ: 5 as FunctionId<(shape: MorraType) => ServerRequest>,
} as const;

/** What a hand shows. Each beats the next one, and the last the first. */
export const MorraType = { stone: 0, scissor: 1, paper: 2 } as const;
export type MorraType = (typeof MorraType)[keyof typeof MorraType];

/** How a game has ended for the lord. */
export const MorraResult = { lost: -1, draw: 0, won: 1 } as const;
export type MorraResult = (typeof MorraResult)[keyof typeof MorraResult];
