import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `PassKillGeneral`, as far as others call them. */
export const PassGeneralConst = {
  EXPEDITE_CHALLENGE_REQ: 3 as FunctionId<(hids: string) => void>,
} as const;
