import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'ArcheryAct', Form>;

/** Functions of the module `ArcheryAct`. */
export const ArcheryActConst = {
  SHOOT_REQ: 1 as FunctionId<(draw: Draw) => ServerRequest>,
  /** Claims the reward for so many shots. */
  SHOOT_COUNT_REQ: 3 as FunctionId<(shots: string) => void>,
  /** Opens the daily box. */
  SHOOT_SIGN_REQ: 5 as FunctionId<() => void>,
} as const;

/** How far the bow was drawn. */
export const Draw = { short: 1, full: 2 } as const;
export type Draw = (typeof Draw)[keyof typeof Draw];
