import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LeagueHCross`, as far as others call them. */
export const LeagueHCrossConst = {
  COSSUPREMACY_SETARMY_REQ: 1 as FunctionId<(hids: string, troops: string, army: number) => void>,
  COSSUPREMACY_CANCELARMY_REQ: 2 as FunctionId<(army: number) => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  COSSUPREMACY_RPTSHARE_REQ: 3 as FunctionId<(report: number, channel: 1 | 2) => void>,
  COSSUPREMACY_LOAD_REQ: 4 as FunctionId<() => void>,
} as const;
