import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `League`, as far as others call them. */
export const LeagueConst = {
  /** With what is done (2: help all), for whom (1: everybody), and the one call for help that is meant. */
  LEAGUE_GIVE_ASSISTANCE_REQ: 41 as FunctionId<(deed: number, whom: number, call?: number) => void>,
  /** The defence in the alliance's arena: six heroes by position, then the troops of those who stand. */
  LEAGUE_SET_CAST_REQ: 80 as FunctionId<(...army: number[]) => void>,
  LEAGUE_ARENA_FIGHT_REQ: 87 as FunctionId<(challenge: number, ...army: number[]) => void>,
  CHANGE_LEAGUE_AREAN_TROOPS: 137 as FunctionId<(hero: number, troops: number, battleType: number) => void>,
  /** Loads the wars of the alliance, and opens the one that is named. */
  LEAGUE_LOAD_WARS_REQ: 104 as FunctionId<(war?: number) => void>,
  /** Looks an alliance up, and shows the invitation that the mail has noted. */
  LOOK_LEAGUE_BASEMSG_REQ: 139 as FunctionId<(league: number) => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  LEAGUE_SHARE_REPORT_REQ: 94 as FunctionId<(fight: number | string, channel: 1 | 2) => void>,
  /** Opens the page of an alliance. */
  LEAGUE_VIEW_REQ: 74 as FunctionId<(league: number) => void>,
  LEAGUE_LOAD_BUILD_REQ: 110 as FunctionId<() => void>,
  /** With its start tile, its row and its `LeagueBuildType`. */
  LEAGUE_PLACE_BUILD_REQ: 113 as FunctionId<(x: number, y: number, tid: number, kind: number) => void>,
} as const;
