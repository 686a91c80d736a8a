import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'LeagueHegemony', Form>;

/** Functions of the module `LeagueHegemony`. */
export const LeagueHConst = {
  HEGEMONY_SET_ARMY_REQ: 1 as FunctionId<(hids: string, troops: string) => void>,
  HEGEMONY_CANCEL_ARMY_REQ: 2 as FunctionId<() => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  HEGEMONY_RPTSHARE_REQ: 3 as FunctionId<(report: number, channel: 1 | 2) => void>,
  HEGEMONY_LOAD_REQ: 4 as FunctionId<() => void>,
  HEGEMONY_TAKE_AWARD_REQ: 5 as FunctionId<(type: LeagueHReward) => void>,
  /** A page of battles, by the place of its first one. */
  HEGEMONY_REPORT_REQ: 6 as FunctionId<(list: LeagueHWar, start: number, size?: number, isRepeated?: boolean) => void>,
  /** Who of an alliance has signed up. */
  HEGEMONY_LOADLEG_REQ: 7 as FunctionId<(league: number) => void>,
  /** The war's screen is open (1) or not (0): the server tells of battles only to those who look. */
  HEGEMONY_WINDOW_REQ: 8 as FunctionId<(open: 0 | 1) => void>,
  /** The list of battles that the player sees now. */
  HEGEMONY_RPTWINDOW_REQ: 9 as FunctionId<(list: LeagueHWar) => void>,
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

/** Lists of battles: all, those of the player's alliance, and his own. */
export const LeagueHWar = { Server: 1, League: 2, People: 3 } as const;
export type LeagueHWar = (typeof LeagueHWar)[keyof typeof LeagueHWar];

/** Rankings: lords by their wins, and alliances. */
export const LeagueHRank = { Win: 1, League: 2 } as const;
export type LeagueHRank = (typeof LeagueHRank)[keyof typeof LeagueHRank];

/** Rewards for the lord’s own place, and for that of his alliance. */
export const LeagueHReward = { Win: 1, League: 2 } as const;
export type LeagueHReward = (typeof LeagueHReward)[keyof typeof LeagueHReward];

/** Whether a reward can be claimed or was claimed; 0 for neither. */
export const LeagueHRewardState = { Can: 1, Get: 2 } as const;
export type LeagueHRewardState = (typeof LeagueHRewardState)[keyof typeof LeagueHRewardState];
