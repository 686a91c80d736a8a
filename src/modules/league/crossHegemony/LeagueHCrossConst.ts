import type { FunctionOf } from '#framework/BaseController.ts';
import type { LeagueHReward, LeagueHWar } from '../hegemony/LeagueHConst.ts';

type FunctionId<Form> = FunctionOf<'LeagueHCross', Form>;

/** Functions of the module `LeagueHCross`. Each lord can sign up two armies, 1 and 2. */
export const LeagueHCrossConst = {
  COSSUPREMACY_SETARMY_REQ: 1 as FunctionId<(hids: string, troops: string, army: number) => void>,
  COSSUPREMACY_CANCELARMY_REQ: 2 as FunctionId<(army: number) => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  COSSUPREMACY_RPTSHARE_REQ: 3 as FunctionId<(report: number, channel: 1 | 2) => void>,
  COSSUPREMACY_LOAD_REQ: 4 as FunctionId<() => void>,
  /** The reward for the lord's place, or with `League` the one for taking part. */
  COSSUPREMACY_TAKEAWARD_REQ: 5 as FunctionId<(type: LeagueHReward) => void>,
  /** A page of battles, by the place of its first one. */
  COSSUPREMACY_REPORT_REQ: 6 as FunctionId<
    (list: LeagueHWar, start: number, size?: number, isRepeated?: boolean) => void
  >,
  /** Who of an alliance has signed up. */
  COSSUPREMACY_LOADLEG_REQ: 7 as FunctionId<(league: number) => void>,
  /** The war's screen is open (1) or not (0): the server tells of battles only to those who look. */
  COSSUPREMACY_WINDOW_REQ: 8 as FunctionId<(open: 0 | 1) => void>,
  /** The list of battles that the player sees now. */
  COSSUPREMACY_RPTWINDOW_REQ: 9 as FunctionId<(list: LeagueHWar) => void>,
} as const;
