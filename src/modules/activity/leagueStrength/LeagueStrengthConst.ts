import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'LeagueStrength', Form>;

/** Functions of the module `LeagueStrength`. */
export const LeagueStrengthConst = {
  /** Claims the reward for the alliance's place. */
  UNIONSTRENGTH_REQ: 1 as FunctionId<() => void>,
} as const;
