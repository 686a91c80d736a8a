import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `PassKillGeneral`, as far as others call them. */
export const PassGeneralConst = {
  EXPEDITE_CHALLENGE_REQ: 3 as FunctionId<(hids: string) => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  EXPEDITE_SHARE_REQ: 7 as FunctionId<(channel: 1 | 2, report: number) => void>,
} as const;
