import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `LeagueHegemony`, as far as others call them. */
export const LeagueHConst = {
  HEGEMONY_SET_ARMY_REQ: 1 as FunctionId<(hids: string, troops: string) => void>,
  HEGEMONY_CANCEL_ARMY_REQ: 2 as FunctionId<() => void>,
} as const;
