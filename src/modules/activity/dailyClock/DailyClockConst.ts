import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `DailyClock`. */
export const DailyClockConst = {
  /** Signs in for today, or makes up for a day that was missed. */
  DAILYCLOCK_SIGN_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
