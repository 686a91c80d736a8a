import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LeagueHornour`. */
export const LeagueHornourConst = {
  /** Claims the reward for the alliance's place. */
  UNIONGLORY_REQ: 1 as FunctionId<() => void>,
} as const;
