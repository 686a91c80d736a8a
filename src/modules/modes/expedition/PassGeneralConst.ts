import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'PassKillGeneral', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `PassKillGeneral`, the expedition. */
export const PassGeneralConst = {
  EXPEDITE_LOAD_REQ: 1 as Without,
  EXPEDITE_CHALLENGE_REQ: 3 as FunctionId<(hids: string) => void>,
  EXPEDITE_REBEGIN_REQ: 5 as Without,
  /** With the number of reports that are held. */
  EXPEDITE_REPORT_REQ: 7 as FunctionId<(held: number) => void>,
  EXPEDITE_BUY_REQ: 9 as FunctionId<(good: number) => void>,
  EXPEDITE_REFRESH_REQ: 11 as Without,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  EXPEDITE_SHARE_REQ: 13 as FunctionId<(channel: 1 | 2, report: number) => void>,
} as const;
