import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'LeagueHornour', Form>;

/** Functions of the module `LeagueHornour`. */
export const LeagueHornourConst = {
  /** Claims the reward for the alliance's place. */
  UNIONGLORY_REQ: 1 as FunctionId<() => void>,
} as const;
