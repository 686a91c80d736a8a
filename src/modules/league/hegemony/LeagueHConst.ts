import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LeagueHegemony`, as far as others call them. */
export const LeagueHConst = {
  HEGEMONY_SET_ARMY_REQ: 1 as FunctionId<(hids: string, troops: string) => void>,
  HEGEMONY_CANCEL_ARMY_REQ: 2 as FunctionId<() => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  HEGEMONY_RPTSHARE_REQ: 3 as FunctionId<(report: number, channel: 1 | 2) => void>,
  HEGEMONY_LOAD_REQ: 4 as FunctionId<() => void>,
} as const;

/** Phases of the alliances' wars, within a server and across servers, in their order. */
export const LeagueHState = {
  /** No war across servers for this one. */
  notExist: -1,
  Close: 0,
  Open: 1,
  SignStart: 2,
  SignEnd: 3,
  BattleIn: 4,
  BattleEnd: 5,
} as const;
export type LeagueHState = (typeof LeagueHState)[keyof typeof LeagueHState];
