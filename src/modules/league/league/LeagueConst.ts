import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `League`, as far as others call them. */
export const LeagueConst = {
  /** With what is done (2: help all), for whom (1: everybody), and the one call for help that is meant. */
  LEAGUE_GIVE_ASSISTANCE_REQ: 41 as FunctionId<(deed: number, whom: number, call?: number) => void>,
} as const;
