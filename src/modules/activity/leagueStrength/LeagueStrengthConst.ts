import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LeagueStrength`. */
export const LeagueStrengthConst = {
  /** Claims the reward for the alliance's place. */
  UNIONSTRENGTH_REQ: 1 as FunctionId<() => void>,
} as const;
